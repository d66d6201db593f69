#pragma once
#include "core/config/MobileConfigRepository.h"
#include "menu/TopMainMenuCommand.h"
#include "multiplayer/match/CreateMPGameDeepLink.h"
#include "multiplayer/match/panels/MPVersusPanel.h"
#include "net/events/SessionEvents.h"
#include "net/events/SocialEvents.h"
#include "social/chat/TwoPlayersTest.h"
#include "social/friends/FriendList.h"
#include "social/invitations/Invitation.h"
#include "state/player/Player.h"

// Robin's client looks for a match. The test sends Alex's requests by hand.
struct MatchmakingTest : TwoPlayersTest {
  static void Configure(const std::function<void(MobileConfig::Multiplayer&)>& change) {
    MobileConfigVars config = MobileConfigRepository::Vars();
    change(config.multiplayer);
    MobileConfigRepository::Add(config);
  }

  // Chooses three holes.
  void InviteFromMenu(const std::string& name) {
    const auto link = std::make_shared<CreateMPGameDeepLink>();
    link->playFriends = true;
    Find<TopMainMenuCommand>()->DispatchDeepLink(link);
    RunUntil([&] { return Find<FriendList>() && !Find<FriendList>()->Players().empty(); });
    Pass(1);
    Photograph("versus-friends");
    for (const auto& player : FriendsLogic::Friends(Find<FriendList>()->Players())) {
      if (player->username == name) Find<FriendList>()->onProfile.Raise(player);
    }
    Pass(0.2);
    Click("ButtonSendInvite");
    RunUntil([&] { return Seen("Button3Hole"); });
    Pass(1);
    Photograph("versus-holes");
    Click("Button3Hole");
  }

  // Waits for Alex's invitation, and uses its session from then on.
  void AlexIsInvited() {
    RunUntil([&] {
      const auto invitation = HeardBy<InvitationEvent>(alex);
      if (invitation) alex.actorSession = invitation->actorSessionId;
      return invitation.has_value();
    });
  }
  void AlexActivates() { alex.Game(kGenericRouter, "Activate", R"("Values":"")"); }
  void AlexQuits(const std::string& reason) {
    alex.Game(kGenericRouter, "Quit", R"("Data_String_Reason":")" + reason + R"(","Filter":"1")");
  }
  void AlexIs(const std::string& equipping) {
    alex.Game(kGenericRouter, "SetProperty",
              R"("ActorNr":"0","Channel":"#5","IsDiff":"1","Properties_String_Equipping":")" + equipping +
                  R"(","RaiseEvent":"1","Type":"2")");
  }
  template <class Wanted>
  void AlexHears() {
    RunUntil([&] { return HeardBy<Wanted>(alex).has_value(); });
  }
  int CallsOf(const std::string& operation) const {
    const std::string log = server.Log(), wanted = operation;
    int count = 0;
    for (std::size_t at = 0; (at = log.find(wanted, at)) != std::string::npos; ++at) ++count;
    return count;
  }
  template <class Command>
  void AwaitEnd(const Ref<Command>& command) {
    RunUntil([&] { return !command->IsRunning(); });
  }
};
