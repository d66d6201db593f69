#pragma once
#include <functional>
#include <optional>
#include <string>

#include "core/commands/BaseCommand.h"
#include "core/events/DeepLink.h"
#include "net/events/ClubEvents.h"

struct ShootoutsRoundNotification;

struct ShootoutDeepLink : DeepLink {
  std::string shootoutId;  // empty: the current one
};
struct ShootoutsRoundNotificationDeepLink : DeepLink {
  std::shared_ptr<ShootoutsRoundNotification> shootoutsRoundNotification;
};
// Opens any part of the shootouts that has no link of its own.
struct ShootoutHookDeepLink : DeepLink {
  std::function<Ref<BaseCommand>(BaseCommand* parent)> createCommand;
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

// Announces that a contest of the player's club begins: a clash, or a turf war.
struct ClashNotificationEndDeepLink : DeepLink {
  std::optional<ClubClashEvent> clashEvent;
  std::optional<TurfWarData> data;
};
