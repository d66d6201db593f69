// What the test program and the programs that it starts spare themselves, unless the environment says otherwise.
#include <cstdlib>

#if __has_feature(address_sanitizer)
// Freed memory is soon used again, instead of being kept aside, given back to the system and fetched anew; so are the
// frames of functions that have ended. Ten callers tell who allocated something.
#define THRIFTY_MEMORY                                                                                \
  "quarantine_size_mb=16:thread_local_quarantine_size_kb=256:allocator_release_to_os_interval_ms=-1:" \
  "max_uar_stack_size_log=16:malloc_context_size=10"
extern "C" const char* __asan_default_options() { return THRIFTY_MEMORY; }
static const int serversToo = setenv("ASAN_OPTIONS", THRIFTY_MEMORY, 0);
// Some versions of the software renderer end without freeing all that they had.
extern "C" const char* __lsan_default_suppressions() { return "leak:libgallium\n"; }
#endif

// As many test programs run as there are cores, so each draws with its main thread alone.
static const int drawingThreads = setenv("LP_NUM_THREADS", "0", 0);

// Whoever ends the tests, as `timeout` does, ends them, and not only their server.
static const int endsWhenTold = setenv("SDL_NO_SIGNAL_HANDLERS", "1", 0);
