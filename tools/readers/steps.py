"""Takes the steps that `listen` is told, with the screen reader that is there."""

import itertools
import os
import sys
import time

if "PHONE_READER" in os.environ:
    import phone as reader
else:
    import tree as reader

for is_end, step in itertools.groupby(sys.argv[1:], lambda word: word == "+"):
    match [] if is_end else list(step):
        case ["tree"]:
            reader.tree()
        case ["do", what]:
            reader.do(what)
        case ["on" | "back" as way, what]:
            reader.scroll(what, way)
        case ["type", what, text]:
            reader.write(what, text)
        case ["wait", seconds]:
            time.sleep(float(seconds))
        case ["next" | "previous" | "touch" | "news" as word] if hasattr(reader, word):
            getattr(reader, word)()
        case []:
            pass
        case other:
            sys.exit(f"Not a step: {other}")
