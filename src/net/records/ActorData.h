#pragma once
#include "core/terms/Tier.h"
#include "engine/data/Decimal.h"
#include "engine/data/XmlFields.h"
#include "net/events/GameEnums.h"

// Bits of a player's state in lists of friends and lobbies.
ENUM(ActorStatusFlags, None, Visible = 1, Online = 2, SameGame = 4, Playing = 8, OwnsGame = 16, Removed = 128)
ENUM(UserConditions, Undefined, IsRegistered = 1, IsDemo = 2, IsEnabled = 4, IsConfirmed = 8, IsVisible = 16,
     IsFriendsVisible = 32, Busy = 64, DoNotDisturb = 128, AllVisible = 48, AllAvailable = 240, All = 255)

// A player's progress in setting up for a game, shared with the other players.
ENUM(MpPlayerEquipState, None, SettingUp, Started, Done, ReadyToPlay)
namespace MpPlayerEquipStateHelper {
MpPlayerEquipState Decode(std::string_view text);
std::string Encode(MpPlayerEquipState state);
}  // namespace MpPlayerEquipStateHelper

ENUM(MpPlayerChatState, None, Present, Exited)
namespace MpPlayerChatStateHelper {
MpPlayerChatState Decode(std::string_view text);
std::string Encode(MpPlayerChatState state);
}  // namespace MpPlayerChatStateHelper

// A player in a list of friends or of a lobby. The requests ask for these values in this order.
struct ActorData {
  static constexpr const char* separator = "!#!";
  static constexpr const char* kValues =
      "{ui}!#!{un}!#!{s}!#!{ap=AvgScore}!#!{ap=Experience}!#!{ap=Tier}!#!{ap=Country}!#!{ap=HallOfFame}!#!{ap=Badges}"
      "!#!{uv}";

  std::string userId, username, country, badges;
  std::int32_t statusFlags = 0, userConditions = 0;  // of the bits above
  Decimal averageScore;
  std::int32_t experience = -1;  // -1: unknown
  Tier tier = Tier::Hack;
  bool hallOfFame = false;

  void Fields(XmlFields& f);

  bool Has(ActorStatusFlags flag) const { return statusFlags & std::int32_t(flag); }
  bool Has(UserConditions condition) const { return userConditions & std::int32_t(condition); }
};

// A player in a multiplayer game.
struct RavorerActorData {
  static constexpr const char* kValues = "{n} {ui} {un} {s} {i} {pr} {p=Equipping}";

  std::int32_t actorNum = 0, revision = 0;
  std::string userId, username;
  RavorerActorState state = RavorerActorState::None;
  bool isInvited = false;
  MpPlayerEquipState equipping = MpPlayerEquipState::None;
  std::string shootoutBlock;  // set by the client

  void Fields(XmlFields& f);
};
