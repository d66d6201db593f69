#include <csignal>
#include <cstdio>
#include <cstdlib>
#include <gtest/gtest.h>
#include <unistd.h>

namespace {
// Aborts a test that hangs within a frame. The fixtures check their own timeouts only between frames.
class Watchdog final : public testing::EmptyTestEventListener {
  static constexpr unsigned longestTest = 1500;  // seconds
  static inline char lastWords[300];
  static inline std::size_t length = 0;

  void OnTestStart(const testing::TestInfo& test) override {
    std::snprintf(lastWords, sizeof lastWords, "%s.%s doesn't end\n", test.test_suite_name(), test.name());
    length = std::string_view(lastWords).size();
    std::signal(SIGALRM, [](int) {
      [[maybe_unused]] const auto written = write(STDERR_FILENO, lastWords, length);
      std::abort();
    });
    alarm(longestTest);
  }
  void OnTestEnd(const testing::TestInfo&) override { alarm(0); }
};

[[maybe_unused]] const bool isWatchdogAwake = [] {
  testing::UnitTest::GetInstance()->listeners().Append(new Watchdog);
  return true;
}();
}  // namespace
