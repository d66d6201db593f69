// What nearly every command and panel includes, compiled once for all of them.
#pragma once
#include <deque>
#include <filesystem>
#include <set>
#include <variant>

#include "core/commands/TypedBaseCommand.h"
#include "core/strings/LanguageId.h"
#include "core/strings/StringTable.h"
#include "core/terms/GameType.h"
#include "core/terms/SwingDeviceType.h"
#include "core/terms/SwingType.h"
#include "core/terms/Tier.h"
#include "engine/Precompiled.h"
#include "engine/data/Decimal.h"
#include "engine/data/Format.h"
#include "engine/data/Guid.h"
#include "engine/data/Text.h"
#include "engine/draw/Texture.h"
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"
#include "net/transport/Send.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"
