// Environment defaults for the test program and the programs that it starts. Variables that are set already stay.
#include <cstdlib>

#if __has_feature(address_sanitizer)
// Saves time and memory: the address sanitizer reuses freed memory and stack frames sooner, and returns nothing to the
// system. Ten callers are enough to find an allocation.
#define THRIFTY_MEMORY                                                                                \
  "quarantine_size_mb=16:thread_local_quarantine_size_kb=256:allocator_release_to_os_interval_ms=-1:" \
  "max_uar_stack_size_log=16:malloc_context_size=10"
extern "C" const char* __asan_default_options() { return THRIFTY_MEMORY; }
static const int serversToo = setenv("ASAN_OPTIONS", THRIFTY_MEMORY, 0);
// Some versions of the software renderer don't free all their memory at exit.
extern "C" const char* __lsan_default_suppressions() { return "leak:libgallium\n"; }
#endif

// Each core runs a test program already, so the software renderer draws in the main thread.
static const int drawingThreads = setenv("LP_NUM_THREADS", "0", 0);

// Signals, such as that of `timeout`, end the test program, and not only its server.
static const int endsWhenTold = setenv("SDL_NO_SIGNAL_HANDLERS", "1", 0);
