/*
 * Links into the play menu: one carries no data, the other a game mode.
 */
#pragma once
#include "core/deeplinks/DeepLink.h"
#include "menu/TopMenuPlayEntryMode.h"

struct TopMenuPlayDeepLink : DeepLink {};

struct GameModeDeepLink : DeepLink {
  bool prioritzeShowdown = false;
  TopMenuPlayEntryMode gameMode = TopMenuPlayEntryMode::None;
};
