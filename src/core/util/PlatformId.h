#pragma once
#include "engine/data/Enumeration.h"

// The servers' names for the client's platforms
ENUM(PlatformId, Web, Facebook, iOS, Google, Amazon, MacOS, Windows, Steam, UDP)
