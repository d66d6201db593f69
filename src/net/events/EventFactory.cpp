#include "net/events/EventFactory.h"

namespace EventFactory {
std::shared_ptr<BaseEvent> Create(std::int32_t /*code*/) { return nullptr; }
}  // namespace EventFactory
