// What nearly every command and panel includes, compiled once for all of them.
#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "core/strings/StringTable.h"
#include "engine/Precompiled.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"
