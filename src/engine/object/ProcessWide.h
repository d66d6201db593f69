#pragma once
#include <type_traits>
#include <utility>

// Global state that is reset when the world ends, so that every test starts fresh and no game object is left for the
// destructors of statics.
class ProcessWideState {
 public:
  static void ResetAll();

 protected:
  static void NoteMade(void* state, void (*reset)(void* state));
};

// Creates its value on first use, which also keeps headers with such a state cheap to include. Only for the main
// thread. Types that aren't trivially copyable get their initial value from a function.
template <class T>
class ProcessWide final : ProcessWideState {
  using First = std::conditional_t<std::is_trivially_copyable_v<T>, T, T (*)()>;

 public:
  constexpr ProcessWide() = default;
  constexpr explicit ProcessWide(First first) : first(first) {}
  ProcessWide(const ProcessWide&) = delete;
  ProcessWide& operator=(const ProcessWide&) = delete;

  T& operator*() {
    if (!value) Make();
    return *value;
  }
  T* operator->() { return &**this; }

 private:
  T* MakeFirst() const {
    if constexpr (std::is_same_v<First, T>) {
      return new T(first);
    } else {
      if constexpr (std::is_default_constructible_v<T>) {
        if (!first) return new T();
      }
      return new T(first());
    }
  }
  void Make() {
    value = MakeFirst();
    NoteMade(this, [](void* state) {
      const auto self = static_cast<ProcessWide*>(state);
      delete std::exchange(self->value, nullptr);
    });
  }

  First first{};
  T* value = nullptr;
};
