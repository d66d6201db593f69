/*
 * Two link types: one without data, one that carries a game mode.
 */
#pragma once
#include "core/events/DeepLink.h"
#include "core/terms/TopMenuPlayEntryMode.h"

struct TopMenuPlayDeepLink : DeepLink {};

struct GameModeDeepLink : DeepLink {
  bool prioritzeShowdown = false;
  TopMenuPlayEntryMode gameMode = TopMenuPlayEntryMode::None;
};
