#pragma once
#include <cstring>
#include <functional>

#include "engine/object/Guard.h"
#include "engine/object/HandlerList.h"

// Handlers run in the order in which they were added; changes during a call take effect with the next one. A handler is
// skipped once its owner is destroyed, so it may use `this` and must not capture a `Ref`. An exception ends only the
// handler that threw it.
template <class Signature>
class Event;

template <class Result, class... Args>
class Event<Result(Args...)> {
  using Handler = HandlerList::Handler;
  using Order = HandlerList::Walk::Order;

 public:
  using Call = std::function<Result(Args...)>;

  template <class Owner, class Class>
  void Add(Owner* owner, Result (Class::*method)(Args...)) {
    handlers.Add(MethodOf(owner, method));
  }
  // Keeps the owner in memory, for listeners without any other reference.
  template <class Owner, class Class>
  void AddKeeping(Owner* owner, Result (Class::*method)(Args...)) {
    Handler handler = MethodOf(owner, method);
    handler.kept = Ref<Object>(owner);
    handlers.Add(std::move(handler));
  }
  void Add(Object* owner, Call function) {
    Handler handler;
    handler.owner = owner;
    handler.function = {new Call(std::move(function)), +[](void* held) { delete static_cast<Call*>(held); }};
    handler.call = reinterpret_cast<void (*)()>(&CallFunction);
    handlers.Add(std::move(handler));
  }

  // Removes the newest handler with this owner and method.
  template <class Owner, class Class>
  void Remove(Owner* owner, Result (Class::*method)(Args...)) {
    handlers.RemoveNewest(MethodOf(owner, method));
  }
  void RemoveAll(const Object* owner) { handlers.RemoveAll(owner); }
  void Clear() { handlers.Clear(); }
  explicit operator bool() const { return handlers.HasAny(); }

  void Raise(Args... args) const {
    HandlerList::Walk walk(handlers, Order::OldestFirst);
    while (const Handler* handler = walk.Next()) {
      RunGuarded(handler->owner, [&] { Teller{handler}(args...); });
    }
  }
  // Calls the handlers, newest first, until one returns `wanted`.
  template <class Answer>
  bool Offer(Answer wanted, Args... args) const {
    return VisitNewestFirst([&](const Teller& tell) { return tell(args...) == wanted; });
  }

  // Calls one handler.
  struct Teller {
    const Handler* handler;
    Result operator()(Args... args) const {
      return reinterpret_cast<Result (*)(const Handler&, Args...)>(handler->call)(*handler, args...);
    }
  };
  // Passes the handlers to `visit`, newest first, until it returns true.
  template <class Visit>
  bool VisitNewestFirst(const Visit& visit) const {
    HandlerList::Walk walk(handlers, Order::NewestFirst);
    bool isEnough = false;
    while (const Handler* handler = isEnough ? nullptr : walk.Next()) {
      RunGuarded(handler->owner, [&] { isEnough = visit(Teller{handler}); });
    }
    return isEnough;
  }

 private:
  template <class Owner, class Class>
  static Handler MethodOf(Owner* owner, Result (Class::*method)(Args...)) {
    Handler handler;
    handler.owner = owner;
    handler.receiver = static_cast<Class*>(owner);
    static_assert(sizeof method == sizeof handler.method);
    std::memcpy(handler.method, &method, sizeof method);
    handler.call = reinterpret_cast<void (*)()>(&CallMethod<Class>);
    return handler;
  }
  template <class Class>
  static Result CallMethod(const Handler& handler, Args... args) {
    Result (Class::*method)(Args...);
    std::memcpy(&method, handler.method, sizeof method);
    return (static_cast<Class*>(handler.receiver)->*method)(args...);
  }
  static Result CallFunction(const Handler& handler, Args... args) {
    return (*static_cast<const Call*>(handler.function.get()))(args...);
  }

  HandlerList handlers;
};
