/*
 * Gives lobby tests two sides: the client under test, which is steered by pressing its buttons,
 * and Alex, whose requests go to the local server through a RawClient. Open walks from the menu
 * through the settings and stores the running command in `game`, on which ExpectGameBegins waits
 * later. Helpers for the host count the server's calls before they press and wait until the count
 * has risen, so the request has arrived when they return. AlexHears keeps the client running while
 * it polls for Alex.
 */
#pragma once
#include "engine/ui/touch/UiInput.h"
#include "localserver/RoomsTest.h"
#include "menu/TopMainMenuCommand.h"
#include "menu/links/PlayMenuDeepLinks.h"
#include "multiplayer/GameDeepLinks.h"
#include "multiplayer/cards/GameModePlayerSlotEntry.h"
#include "multiplayer/invite/GameModeInvitePlayersPanel.h"
#include "multiplayer/lobby/GameModeLobbyPanel.h"
#include "multiplayer/settings/GameModeCommand.h"
#include "multiplayer/settings/GameModeHostOrJoinCommand.h"
#include "multiplayer/settings/GameModeSettingsPanel.h"
#include "net/transport/ClientSession.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "shop/catalogue/ShoppingTest.h"
#include "social/invitations/InvitationManager.h"
#include "state/game/GameSession.h"

// A lobby with bots and Alex, whose requests are sent by hand.
struct LobbyTest : ShoppingTest {
  using Mode = TopMenuPlayEntryMode;
  using Rooms = RoomsTest;  // sends Alex's requests

  // Null until a game is opened. The Ref lets a test read the result after the command has ended.
  Ref<GameModeCommand> game;
  RawClient alex{server};

  // Opens the settings from the menu and confirms them. Only the mode changes: `turns` clicks away from practice.
  void Open(Mode mode, bool isHost, int turns = 0, const std::string& wager = "") {
    auto link = std::make_shared<GameModeDeepLink>();
    link->gameMode = mode;
    Find<TopMainMenuCommand>()->DispatchDeepLink(link);
    const auto* choice = Await<GameModeHostOrJoinPanel>();
    // Looked up only after the panel is there, since the command that shows it must be running by
    // then.
    game = Ref<GameModeCommand>(BaseCommand::FindCommand<GameModeCommand>(BaseCommand::Root()));
    Press(isHost ? choice->createButton->gameObject : choice->joinButton->gameObject);
    Confirm(turns, wager);
  }
  // Can also be called alone when the settings are already on view, for instance after a declined
  // game.
  void Confirm(int turns = 0, const std::string& wager = "") {
    const auto* settings = Await<GameModeSettingsPanel>();
    Pass(1);
    for (; turns > 0; --turns) Press(Seen("001_GameMode")->FindByName("ButtonRight"));
    if (!wager.empty()) Type("InputWager", wager);
    Press(settings->createGameButton->gameObject);
  }
  void Press(GameObject* button) {
    // A null button fails the test but returns only from Press, so the caller goes on.
    ASSERT_TRUE(button);
    // The click is repeated until it is taken, which waits for buttons that can't be reached yet.
    RunUntil([&] { return UiInput::Click(button); });
    Pass(0.3);
  }

  // The card on which the host can invite somebody, or null.
  GameModePlayerSlotEntry* FreeCard() {
    for (auto* card : world.Root()->FindAllInChildren<GameModePlayerSlotEntry>()) {
      // The friends button is active only on a card that is still free, so it serves as the mark.
      if (card->friendsButton->gameObject->IsActiveInTree()) return card;
    }
    return nullptr;
  }
  GameModePlayerSlotEntry* AwaitFreeCard() {
    RunUntil([&] { return FreeCard() != nullptr; });
    return FreeCard();
  }
  void OpenNextPlaceToAnyone() {
    const int opened = CallsOf("SetReservedSlots");
    Press(AwaitFreeCard()->anyoneButton->gameObject);
    // Returning earlier would let a second call press a card whose request is still on its way.
    RunUntil([&] { return CallsOf("SetReservedSlots") > opened; });
  }
  void InviteAlex() {
    const int invited = CallsOf("Invite");
    Press(AwaitFreeCard()->searchButton->gameObject);
    Await<GameModeInvitePlayersPanel>();
    // The full name matches exactly, so the search itself picks Alex and no row has to be pressed.
    Type("InputSearch", "Alex");
    Press(Find<GameModeInvitePlayersPanel>()->buttonSearch->gameObject);
    RunUntil([&] { return CallsOf("Invite") > invited; });
  }

  void ExpectToldAndBackInSettings(const std::string& reason) {
    AwaitText(reason);
    CloseDialog();
    Await<GameModeSettingsPanel>();
    EXPECT_FALSE(RavorerRequestHandler::Instance().IsActorSessionActive()) << "the client should have left the room";
  }

  // False as long as there is no lobby, so TeeOff may start waiting before the panel opens.
  bool CanTeeOff() {
    const auto* panel = Find<GameModeLobbyPanel>();
    return panel && panel->teeOffButton->Shown() != Button::State::Disabled;
  }
  void TeeOff() {
    RunUntil([&] { return CanTeeOff(); });
    Press(Find<GameModeLobbyPanel>()->teeOffButton->gameObject);
  }
  void ExpectGameBegins(int players = 2) {
    AwaitEnd(game);
    EXPECT_EQ(game->result, GameModeCommand::Result::PlayGame);
    // Game() is read in the next line, so the test stops here if there is no session.
    ASSERT_TRUE(ClientSession::Instance().activeGameSession);
    EXPECT_EQ(int(Game().playerGameSessions.size()), players);
  }
  // Polls for Alex while the client goes on.
  template <class Wanted>
  Wanted AlexHears(const std::function<bool(const Wanted&)>& isRight = [](const Wanted&) { return true; }) {
    // Each poll replaces what was heard before, so an event that isn't right is dropped. If the
    // wait ends with nothing, the caller gets a default Wanted instead of an empty optional.
    std::optional<Wanted> heard;
    RunUntil([&] {
      heard = Rooms::Find<Wanted>(Rooms::Poll(alex));
      return heard && isRight(*heard);
    });
    return heard.value_or(Wanted());
  }
};
