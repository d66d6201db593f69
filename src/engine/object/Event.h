#pragma once
#include <cstring>
#include <functional>
#include <memory>
#include <vector>

#include "engine/object/Guard.h"

// Handlers run in the order added, from the list as it stood when the event was raised. A handler is skipped once its
// owner is gone; it may use `this` and captures no `Ref`. An exception ends the handler that it came out of alone.
template <class Signature>
class Event;

template <class Result, class... Args>
class Event<Result(Args...)> {
 public:
  using Call = std::function<Result(Args...)>;

  template <class Owner, class Class>
  void Add(Owner* owner, Result (Class::*method)(Args...)) {
    Insert({Key(owner, method), owner, nullptr, [owner, method](Args... args) { return (owner->*method)(args...); }});
  }
  // Keeps its owner in memory: for listeners that nobody else holds.
  template <class Owner, class Class>
  void AddKeeping(Owner* owner, Result (Class::*method)(Args...)) {
    Insert({Key(owner, method), owner, Ref<Object>(owner),
            [owner, method](Args... args) { return (owner->*method)(args...); }});
  }
  void Add(Object* owner, Call call) { Insert({{owner}, owner, nullptr, std::move(call)}); }

  // Takes the newest one of the same two away.
  template <class Owner, class Class>
  void Remove(Owner* owner, Result (Class::*method)(Args...)) {
    if (!handlers) return;
    auto next = std::make_shared<List>(*handlers);
    const auto key = Key(owner, method);
    for (auto i = next->rbegin(); i != next->rend(); ++i) {
      if (i->key == key) {
        next->erase(std::next(i).base());
        break;
      }
    }
    handlers = std::move(next);
  }
  void RemoveAll(const Object* owner) {
    if (!handlers) return;
    auto next = std::make_shared<List>(*handlers);
    std::erase_if(*next, [owner](const Handler& handler) { return static_cast<Object*>(handler.owner) == owner; });
    handlers = std::move(next);
  }
  void Clear() { handlers = nullptr; }

  explicit operator bool() const {
    if (handlers) {
      for (const Handler& handler : *handlers) {
        if (Exists(handler.owner)) return true;
      }
    }
    return false;
  }

  void Raise(Args... args) const {
    const auto now = handlers;
    if (!now) return;
    for (const Handler& handler : *now) {
      if (Exists(handler.owner)) RunGuarded(handler.owner, [&] { handler.call(args...); });
    }
  }
  // From the newest to the oldest, until one answers `wanted`.
  template <class Answer>
  bool Offer(Answer wanted, Args... args) const {
    return VisitNewestFirst([&](const Call& call) { return call(args...) == wanted; });
  }
  // For other ways of asking: until `visit` answers true.
  template <class Visit>
  bool VisitNewestFirst(const Visit& visit) const {
    const auto now = handlers;
    if (!now) return false;
    for (auto i = now->rbegin(); i != now->rend(); ++i) {
      bool isEnough = false;
      if (Exists(i->owner)) RunGuarded(i->owner, [&] { isEnough = visit(i->call); });
      if (isEnough) return true;
    }
    return false;
  }

 private:
  struct Identity {
    const Object* owner = nullptr;
    std::size_t method[2] = {};
    bool operator==(const Identity&) const = default;
  };
  struct Handler {
    Identity key;
    Weak<Object> owner;
    Ref<Object> kept;
    Call call;
  };
  using List = std::vector<Handler>;

  template <class Owner, class Method>
  static Identity Key(Owner* owner, Method method) {
    Identity key{owner};
    static_assert(sizeof method == sizeof key.method);
    std::memcpy(key.method, &method, sizeof method);
    return key;
  }
  void Insert(Handler handler) {
    auto next = std::make_shared<List>();
    if (handlers) {
      for (const Handler& old : *handlers) {
        if (Exists(old.owner)) next->push_back(old);
      }
    }
    next->push_back(std::move(handler));
    handlers = std::move(next);
  }

  std::shared_ptr<const List> handlers;
};
