#include "engine/object/HandlerList.h"

#include <algorithm>

void HandlerList::Add(Handler handler) {
  auto next = std::make_shared<Handlers>();
  if (handlers) {
    for (const Handler& old : *handlers) {
      if (Exists(old.owner)) next->push_back(old);
    }
  }
  next->push_back(std::move(handler));
  handlers = std::move(next);
}

void HandlerList::RemoveNewest(const Handler& like) {
  if (!handlers) return;
  auto next = std::make_shared<Handlers>(*handlers);
  for (auto i = next->size(); i-- > 0;) {
    const Handler& handler = (*next)[i];
    if (handler.function || handler.receiver != like.receiver || !std::ranges::equal(handler.method, like.method)) {
      continue;
    }
    next->erase(next->begin() + std::ptrdiff_t(i));
    break;
  }
  handlers = std::move(next);
}
void HandlerList::RemoveAll(const Object* owner) {
  if (!handlers) return;
  auto next = std::make_shared<Handlers>(*handlers);
  std::erase_if(*next, [owner](const Handler& handler) { return static_cast<Object*>(handler.owner) == owner; });
  handlers = std::move(next);
}
bool HandlerList::HasAny() const { return Walk(*this, Walk::Order::OldestFirst).Next(); }

HandlerList::Walk::Walk(const HandlerList& list, Order order) : handlers(list.handlers), order(order) {}
const HandlerList::Handler* HandlerList::Walk::Next() {
  while (handlers && passed < handlers->size()) {
    const std::size_t at = order == Order::OldestFirst ? passed : handlers->size() - 1 - passed;
    ++passed;
    if (Exists((*handlers)[at].owner)) return &(*handlers)[at];
  }
  return nullptr;
}
