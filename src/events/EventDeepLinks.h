#pragma once
#include <string>

#include "core/deeplinks/DeepLink.h"

struct ShootoutDeepLink : DeepLink {
  std::string shootoutId;  // empty: the current one
};

struct CoinRoomDeepLink : DeepLink {
  int roomIndex = -1;  // of the configured coin rooms
  bool playBot = false;
};
struct CoinRoomFteDeepLink : DeepLink {
  int roomIndex = -1;
};
struct CoinRoomSelectionDeepLink : DeepLink {};

struct BattleDeepLink : DeepLink {};
struct TurfWarDeepLink : DeepLink {};
struct WinnersCircleDeepLink : DeepLink {};
