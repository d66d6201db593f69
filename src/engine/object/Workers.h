#pragma once
#include <chrono>
#include <functional>
#include <future>
#include <memory>

// Threads for what would hold a frame up. A job takes and answers plain data, never objects of the world. Whoever loses
// interest drops the future, which doesn't wait for the job.
namespace Workers {

void Queue(std::function<void()> job);
void Finish();  // waits for all jobs, so that a test sees each answer in the same frame

// The future brings the job's answer, or what it threw.
template <class Job>
auto Start(Job job) {
  const auto task = std::make_shared<std::packaged_task<decltype(job())()>>(std::move(job));
  auto future = task->get_future();
  Queue([task] { (*task)(); });
  return future;
}

template <class T>
bool IsReady(const std::future<T>& future) {
  return future.wait_for(std::chrono::seconds(0)) == std::future_status::ready;
}

}  // namespace Workers
