#pragma once
#include <cstddef>
#include <memory>
#include <vector>

#include "engine/object/Object.h"

// The part of `Event` that doesn't depend on its arguments. It isn't a template, which keeps compile times short.
class HandlerList {
 public:
  struct Handler {
    Weak<Object> owner;
    Ref<Object> kept;                // the owner again, where the event keeps it in memory
    void* receiver = nullptr;        // the owner as the class that the method belongs to
    std::size_t method[2] = {};      // a pointer to a method, as bytes
    std::shared_ptr<void> function;  // used instead of `method` for other functions
    void (*call)() = nullptr;        // calls it; only the event knows the true signature
  };
  using Handlers = std::vector<Handler>;

  void Add(Handler handler);
  void RemoveNewest(const Handler& like);  // with the same receiver and method
  void RemoveAll(const Object* owner);
  void Clear() { handlers = nullptr; }
  bool HasAny() const;

  // Iterates over a snapshot of the handlers, and skips those whose owner is destroyed.
  class Walk {
   public:
    enum class Order { OldestFirst, NewestFirst };
    Walk(const HandlerList& list, Order order);
    const Handler* Next();

   private:
    const std::shared_ptr<const Handlers> handlers;
    const Order order;
    std::size_t passed = 0;
  };

 private:
  std::shared_ptr<const Handlers> handlers;
};
