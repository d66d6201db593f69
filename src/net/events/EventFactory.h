#pragma once
#include "net/events/BaseEvent.h"

// Creates the record for an event code.
namespace EventFactory {
std::shared_ptr<BaseEvent> Create(std::int32_t code);  // null for a code without a record
}
