#pragma once
#include "net/events/BaseEvent.h"

// Which record an event code stands for.
namespace EventFactory {
std::shared_ptr<BaseEvent> Create(std::int32_t code);  // nothing for a code without a record
}
