// The precompiled header: includes that nearly every command and panel needs.
#pragma once
#include <deque>
#include <filesystem>
#include <set>
#include <variant>

#include "core/commands/TypedBaseCommand.h"
#include "core/strings/StringTable.h"
#include "core/terms/GameType.h"
#include "core/terms/Tier.h"
#include "engine/Precompiled.h"
#include "engine/data/Guid.h"
#include "engine/data/Text.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"
