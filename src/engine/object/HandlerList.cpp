/*
 * Keeps an event's handlers in a list that isn't edited once shared: adding and removing build a
 * copy and swap it in. A `Walk` therefore continues over the list it started with, and still
 * returns a handler removed meanwhile if its owner exists.
 */
#include "engine/object/HandlerList.h"

#include <algorithm>

#include "engine/object/HandlerCount.h"

static std::size_t handlerCount = 0;
std::size_t HandlerCount() { return handlerCount; }

namespace {
// The shared pointer deletes it as this type, so the count falls when the last list or walk lets
// go. A copy would subtract without having added.
struct CountedHandlers : HandlerList::Handlers {
  explicit CountedHandlers(HandlerList::Handlers list) : vector(std::move(list)) { handlerCount += size(); }
  CountedHandlers(const CountedHandlers&) = delete;
  ~CountedHandlers() { handlerCount -= size(); }
};
}  // namespace

void HandlerList::Add(Handler handler) {
  Handlers next;
  if (handlers) {
    for (const Handler& old : *handlers) {
      if (Exists(old.owner)) next.push_back(old);
    }
  }
  next.push_back(std::move(handler));
  handlers = std::make_shared<CountedHandlers>(std::move(next));
}

void HandlerList::RemoveNewest(const Handler& like) {
  if (!handlers) return;
  Handlers next = *handlers;
  for (auto i = next.size(); i-- > 0;) {
    const Handler& handler = next[i];
    // Handlers with a `function` never match here.
    if (handler.function || handler.receiver != like.receiver || !std::ranges::equal(handler.method, like.method)) {
      continue;
    }
    next.erase(next.begin() + std::ptrdiff_t(i));
    break;
  }
  handlers = std::make_shared<CountedHandlers>(std::move(next));
}
void HandlerList::RemoveAll(const Object* owner) {
  if (!handlers) return;
  Handlers next = *handlers;
  std::erase_if(next, [owner](const Handler& handler) { return static_cast<Object*>(handler.owner) == owner; });
  handlers = std::make_shared<CountedHandlers>(std::move(next));
}
bool HandlerList::HasAny() const { return Walk(*this, Walk::Order::OldestFirst).Next(); }

HandlerList::Walk::Walk(const HandlerList& list, Order order) : handlers(list.handlers), order(order) {}
const HandlerList::Handler* HandlerList::Walk::Next() {
  while (handlers && passed < handlers->size()) {
    // With three handlers, newest first visits 2, 1, 0.
    const std::size_t at = order == Order::OldestFirst ? passed : handlers->size() - 1 - passed;
    ++passed;
    if (Exists((*handlers)[at].owner)) return &(*handlers)[at];
  }
  return nullptr;
}
