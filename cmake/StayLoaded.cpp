// Graphics drivers leak a little and are unloaded before the leak checker looks. What they leave could then be neither
// named nor excused, so in checked builds a library that was loaded stays.
extern "C" int dlclose(void* /*library*/) { return 0; }  // NOLINT(readability-identifier-naming)
