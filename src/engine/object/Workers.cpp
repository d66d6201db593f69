/*
 * Runs queued jobs on two threads, which start at the first use of Pool(). Queue, Finish and the
 * threads share one mutex, which guards the job list and the count of unfinished jobs.
 */
#include "engine/object/Workers.h"

#include <SDL_thread.h>
#include <array>
#include <condition_variable>
#include <deque>
#include <mutex>
#include <thread>

namespace {
class WorkerPool {
 public:
  WorkerPool() {
    for (std::jthread& thread : threads) thread = std::jthread([this](const std::stop_token& stop) { Work(stop); });
  }

  void Queue(std::function<void()> job) {
    const std::lock_guard lock(mutex);
    jobs.push_back(std::move(job));
    ++unfinished;
    hasJobs.notify_one();
  }
  void Finish() {
    std::unique_lock lock(mutex);
    isFinished.wait(lock, [this] { return unfinished == 0; });
  }

 private:
  void Work(const std::stop_token& stop) {
    while (const auto job = WaitForJob(stop)) {
      // Runs without the mutex, so that jobs can be queued and run meanwhile. An exception that
      // left a job here would terminate the process; Workers::Start keeps it in the future
      // instead.
      job();
      const std::lock_guard lock(mutex);
      if (--unfinished == 0) isFinished.notify_all();
    }
    SDL_TLSCleanup();  // frees this thread's SDL error message
  }

  std::function<void()> WaitForJob(const std::stop_token& stop) {
    std::unique_lock lock(mutex);
    hasJobs.wait(lock, stop, [this] { return !jobs.empty(); });
    // The empty function ends the loop in Work, and jobs still in the list are not run.
    if (stop.stop_requested()) return {};
    auto job = std::move(jobs.front());
    jobs.pop_front();
    return job;
  }

  std::mutex mutex;
  std::condition_variable_any hasJobs, isFinished;
  // Includes running jobs, as it drops only after job() returns; an empty list alone doesn't mean
  // that all work is done.
  int unfinished = 0;
  std::deque<std::function<void()>> jobs;
  std::array<std::jthread, 2> threads;  // last, so that the threads end before the members that they use
};
}  // namespace

static WorkerPool& Pool() {
  static WorkerPool pool;
  return pool;
}
void Workers::Queue(std::function<void()> job) { Pool().Queue(std::move(job)); }
void Workers::Finish() { Pool().Finish(); }
