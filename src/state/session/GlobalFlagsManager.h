#pragma once
#include "net/api/session/GetSharedFlagsRequest.h"

// The features that the server switches for everybody, kept current by its events. All are off until it has answered.
namespace GlobalFlagsManager {
const SharedFlags& Flags();
void Init(const SharedFlags& flags);
void Subscribe();
}  // namespace GlobalFlagsManager
