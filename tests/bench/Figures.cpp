#include "bench/Figures.h"

#include <benchmark/benchmark.h>
#include <cstdio>
#include <cstdlib>

namespace {
struct Limit {
  double value;
  bool isLeast;
};
std::map<std::string, Limit> limits;

// Returns the run's error, or "". Newer versions of the library have renamed its members.
std::string FaultOf(const auto& run) {
  if constexpr (requires { run.error_occurred; }) {
    return run.error_occurred ? run.error_message : "";
  } else {
    return run.skipped ? run.skip_message : "";
  }
}

class Report final : public benchmark::BenchmarkReporter {
 public:
  bool hasFailed = false;

  bool ReportContext(const Context&) override { return true; }
  void ReportRuns(const std::vector<Run>& runs) override {
    for (const Run& run : runs) {
      std::printf("%s\n", run.run_name.function_name.c_str());
      if (const std::string fault = FaultOf(run); !fault.empty()) {
        std::printf("  FAILED: %s\n", fault.c_str());
        hasFailed = true;
      }
      for (const auto& [name, counter] : run.counters) Print(name, counter.value);
    }
    std::fflush(stdout);
  }

 private:
  void Print(const std::string& name, double figure) {
    std::printf("  %-44s%10.4g", name.c_str(), figure);
    if (const auto found = limits.find(name); found != limits.end()) {
      const auto [limit, isLeast] = found->second;
      const bool holds = isLeast ? figure >= limit : figure <= limit;  // false for NaN
      std::printf("   %s %g%s", isLeast ? "at least" : "at most", limit, holds ? "" : "   MISSED");
      hasFailed |= !holds;
    }
    std::printf("\n");
  }
};
}  // namespace

std::string AtMost(const std::string& figure, double limit) {
  limits[figure] = {limit, false};
  return figure;
}
std::string AtLeast(const std::string& figure, double limit) {
  limits[figure] = {limit, true};
  return figure;
}

int main(int argc, char** argv) {
  // Makes software rendering part of this thread's CPU time, which other programs don't affect.
  setenv("LIBGL_ALWAYS_SOFTWARE", "1", 0);
  setenv("LP_NUM_THREADS", "0", 0);
  benchmark::Initialize(&argc, argv);
  if (benchmark::ReportUnrecognizedArguments(argc, argv)) return 2;
  Report report;
  const bool hasRun = benchmark::RunSpecifiedBenchmarks(&report) > 0;
  return hasRun && !report.hasFailed ? 0 : 1;
}
