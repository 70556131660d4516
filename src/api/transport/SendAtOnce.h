#pragma once

namespace zorna {

/// Qt sends a request's head and its body one after the other, and the system would hold the body back until the server
/// has confirmed the head: a round trip for nothing with each write. Qt has no switch for that and hides its sockets,
/// so this sets it on every connection that the process has.
void SendAtOnce();

}  // namespace zorna
