#include <benchmark/benchmark.h>
#include <chrono>
#include <filesystem>
#include <spawn.h>
#include <stdexcept>
#include <sys/wait.h>
#include <unistd.h>

#include "Paths.h"
#include "bench/Figures.h"

namespace {
// From the start of a program to its end, in seconds.
double SecondsOf(const std::filesystem::path& program, std::vector<std::string> arguments) {
  std::vector<char*> list{const_cast<char*>(program.c_str())};
  for (auto& argument : arguments) list.push_back(argument.data());
  list.push_back(nullptr);
  const auto begin = std::chrono::steady_clock::now();
  pid_t child = 0;
  int status = 1;
  if (posix_spawn(&child, program.c_str(), nullptr, nullptr, list.data(), environ) == 0) waitpid(child, &status, 0);
  if (status) throw std::runtime_error(program.string() + " failed");
  return std::chrono::duration<double>(std::chrono::steady_clock::now() - begin).count();
}
}  // namespace

// The first frame must already show the title.
static void FirstTitleFrame(benchmark::State& state) {
  const auto folder = std::filesystem::temp_directory_path() / ("start-bench-" + std::to_string(getpid()));
  const std::vector<std::string> arguments{"--headless", "--frames", "1", "--data", folder};
  double bare = 1e9, title = 1e9;
  for (auto _ : state) {
    bare = std::min(bare, SecondsOf(buildFolder / "bin/barestart", {}));
    title = std::min(title, SecondsOf(buildFolder / "bin/zuzu", arguments));
  }
  std::filesystem::remove_all(folder);
  state.counters["bare start, ms"] = bare * 1e3;
  state.counters["title, ms"] = title * 1e3;
  state.counters[AtMost("title/bare start", 4)] = title / bare;
}
BENCHMARK(FirstTitleFrame)->Iterations(10)->Unit(benchmark::kMillisecond);
