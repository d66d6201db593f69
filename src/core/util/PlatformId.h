#pragma once
#include "engine/data/Enumeration.h"

// What the servers call the platforms of the client.
ENUM(PlatformId, Web, Facebook, iOS, Google, Amazon, MacOS, Windows, Steam, UDP)
