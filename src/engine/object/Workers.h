#pragma once
#include <chrono>
#include <functional>
#include <future>
#include <memory>

// Threads for work that would delay a frame. A job takes and returns plain data, never objects of the world. Its future
// can be dropped without waiting for the job.
namespace Workers {

void Queue(std::function<void()> job);
void Finish();  // waits for all jobs, so that a test sees each answer in the same frame

// The future returns the job's result or throws its exception.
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
