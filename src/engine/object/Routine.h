#pragma once
#include <coroutine>
#include <exception>
#include <memory>
#include <optional>
#include <span>
#include <string_view>
#include <type_traits>

#include "engine/object/Object.h"

// Something that a routine awaits. `KeepWaiting` is called at once, then once per frame.
class Wait {
 public:
  virtual bool KeepWaiting() = 0;

 protected:
  ~Wait() = default;
};

struct RoutinePromise;

// A coroutine that advances once per frame. It can await any type with `KeepWaiting()`; if the type also has
// `Result()`, `co_await` returns that.
class [[nodiscard]] Routine {
 public:
  struct promise_type;
  Routine(Routine&& other) noexcept : frame(std::exchange(other.frame, {})), promise(other.promise) {}
  Routine& operator=(Routine&& other) noexcept {
    std::swap(frame, other.frame);
    std::swap(promise, other.promise);
    return *this;
  }
  ~Routine() {
    if (frame) frame.destroy();
  }

  bool Advance();      // resumes the routine even while it waits; false once it has ended
  bool KeepWaiting();  // advances unless the awaited object is still waiting
  struct Resting {     // for wrappers: awaits what the inner routine awaits
    Wait* wait;
    bool KeepWaiting() { return wait->KeepWaiting(); }
  };
  Resting Rest() const;

 protected:
  template <class Promise>
  explicit Routine(Promise* of) : frame(std::coroutine_handle<Promise>::from_promise(*of)), promise(of) {}

 private:
  std::coroutine_handle<> frame;
  RoutinePromise* promise;
};

// A routine that returns a value with `co_return`, as in `if (co_await AskToLeave())`.
template <class T>
class [[nodiscard]] RoutineOf final : public Routine {
 public:
  struct promise_type;
  using Answer = std::shared_ptr<std::optional<T>>;  // outlives the coroutine, which a wrapper may have taken over

  T Result() { return std::move(answer->value()); }
  Answer answer;

 private:
  explicit RoutineOf(promise_type* of) : Routine(of), answer(of->answer) {}
};

template <class What>
struct Awaiter final : Wait {
  explicit Awaiter(What&& w) : what(std::forward<What>(w)) {}

  bool KeepWaiting() override {
    try {
      return what.KeepWaiting();
    } catch (...) {
      error = std::current_exception();
      return false;
    }
  }
  bool await_ready() {
    if constexpr (std::is_same_v<What, Routine::Resting>) {
      return false;
    } else {
      return !KeepWaiting();
    }
  }
  template <class Promise>
  void await_suspend(std::coroutine_handle<Promise> frame) {
    frame.promise().rest = this;
  }
  decltype(auto) await_resume() {
    if (error) std::rethrow_exception(error);
    if constexpr (requires { what.Result(); }) return what.Result();
  }

  What what;
  std::exception_ptr error;
};

template <class T>
struct HeldWait {
  Ref<T> object;
  bool KeepWaiting() { return object->KeepWaiting(); }
};

struct RoutinePromise {
  RoutinePromise() = default;
  // A member routine keeps its object in memory while the coroutine exists.
  template <class First, class... Rest>
  explicit RoutinePromise(First& first, Rest&...) {
    if constexpr (std::is_base_of_v<Object, First>) self = Ref<Object>(&first);
  }

  std::suspend_always initial_suspend() noexcept { return {}; }
  std::suspend_always final_suspend() noexcept { return {}; }
  void unhandled_exception() { throw; }  // to the caller of `Advance`

  template <class What>
  Awaiter<What> await_transform(What&& what) {
    return Awaiter<What>(std::forward<What>(what));
  }
  template <class T>
  Awaiter<HeldWait<T>> await_transform(Ref<T> what) {
    return Awaiter<HeldWait<T>>(HeldWait<T>{std::move(what)});
  }

  Ref<Object> self;
  Wait* rest = nullptr;
};

struct Routine::promise_type : RoutinePromise {
  using RoutinePromise::RoutinePromise;
  Routine get_return_object() { return Routine(this); }
  void return_void() {}
};

template <class T>
struct RoutineOf<T>::promise_type : RoutinePromise {
  using RoutinePromise::RoutinePromise;
  RoutineOf get_return_object() { return RoutineOf(this); }
  void return_value(T value) { *answer = std::move(value); }

  Answer answer = std::make_shared<std::optional<T>>();
};

inline bool Routine::Advance() {
  if (!frame || frame.done()) return false;
  promise->rest = nullptr;
  frame.resume();
  return !frame.done();
}
inline bool Routine::KeepWaiting() {
  if (frame && !frame.done() && promise->rest && promise->rest->KeepWaiting()) return true;
  return Advance();
}
inline Routine::Resting Routine::Rest() const { return {promise->rest}; }

// A coroutine outlives the call that created it, so its arguments must live as long as the coroutine.
template <class Arg>
inline constexpr bool livesInFrame =
    !std::is_reference_v<Arg> && !(std::is_pointer_v<Arg> && std::is_convertible_v<Arg, const Object*>);
template <>
inline constexpr bool livesInFrame<std::string_view> = false;
template <class T>
inline constexpr bool livesInFrame<std::span<T>> = false;

template <class Kind, class... Args>
struct RoutineTraits {
  static_assert((livesInFrame<Args> && ...),
                "a Routine takes values and Ref<T>: no references, views or object pointers");
  using promise_type = Kind::promise_type;
};
template <class Kind, class Self, class... Args>
struct RoutineTraits<Kind, Self&, Args...> : RoutineTraits<Kind, void*, Args...> {
  static_assert(requires { sizeof(Self); }, "a Routine is a function, not a lambda: its captures would die before it");
  static_assert(std::is_base_of_v<Object, Self>,
                "a Routine that is a member belongs to an Object, which it keeps in memory");
};
template <class... Args>
struct std::coroutine_traits<Routine, Args...> : RoutineTraits<Routine, Args...> {};
template <class T, class... Args>
struct std::coroutine_traits<RoutineOf<T>, Args...> : RoutineTraits<RoutineOf<T>, Args...> {};
