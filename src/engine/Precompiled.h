// What nearly every file of the client includes, compiled once for all of them.
#pragma once
#include <algorithm>
#include <array>
#include <cmath>
#include <cstdint>
#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <span>
#include <stdexcept>
#include <string>
#include <string_view>
#include <unordered_map>
#include <utility>
#include <vector>

#include "engine/data/XmlFields.h"
#include "engine/object/Event.h"
#include "engine/object/GameObject.h"
#include "engine/object/Log.h"
#include "engine/object/ProcessWide.h"
#include "engine/object/Waits.h"
