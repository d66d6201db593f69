#pragma once
#include "engine/ui/templates/PanelCheck.h"
#include "localserver/RawClient.h"
#include "multiplayer/cards/GameModePlayerSlotEntry.h"
#include "multiplayer/invite/GameModeInvitePlayersPanel.h"
#include "multiplayer/lobby/GameModeLobbyCommand.h"
#include "multiplayer/lobby/GameModeLobbyPanel.h"
#include "multiplayer/settings/GameModeCommand.h"
#include "multiplayer/settings/GameModeHostOrJoinCommand.h"
#include "multiplayer/settings/GameModeSettingsPanel.h"
#include "net/transport/ClientSession.h"
#include "shop/catalogue/ShoppingTest.h"
#include "social/invitations/Invitation.h"

// The whole client in a lobby, among the server's company.
struct LobbyTest : ShoppingTest {
  Ref<GameModeCommand> game;

  void Open(TopMenuPlayEntryMode mode) {
    game = GameModeCommand::Create(nullptr, mode);
    game->Run();
  }
  void Press(GameObject* button) {
    ASSERT_TRUE(button);
    RunUntil([&] { return UiInput::Click(button); });
    Pass(0.3);
  }
  // With the settings that the screen begins with.
  void CreateGame(TopMenuPlayEntryMode mode) {
    Open(mode);
    Press(Await<GameModeHostOrJoinPanel>()->createButton->gameObject);
    Press(Await<GameModeSettingsPanel>()->createGameButton->gameObject);
    Await<GameModeLobbyPanel>();
  }
  void JoinGame(TopMenuPlayEntryMode mode) {
    Open(mode);
    Press(Await<GameModeHostOrJoinPanel>()->joinButton->gameObject);
    Press(Await<GameModeSettingsPanel>()->createGameButton->gameObject);
  }

  // The place that offers the choice of whom to invite; absent while there is none.
  GameModePlayerSlotEntry* FreeCard() {
    for (auto* card : world.Root()->FindAllInChildren<GameModePlayerSlotEntry>()) {
      if (card->friendsButton->gameObject->IsActiveInTree()) return card;
    }
    return nullptr;
  }
  GameModePlayerSlotEntry* AwaitFreeCard() {
    RunUntil([&] { return FreeCard() != nullptr; });
    return FreeCard();
  }
  bool Reads(const std::string& text) {
    return std::ranges::any_of(world.Root()->FindAllInChildren<Label>(), [&](const Label* label) {
      return label->Text().find(text) != std::string::npos && label->AlphaOnScreen() > 0;
    });
  }
  void AwaitText(const std::string& text) {
    const double latest = Clock::RealTime() + 40;
    RunUntil([&] { return Reads(text) || Clock::RealTime() > latest; });
    EXPECT_TRUE(Reads(text)) << text;
  }
  bool CanTeeOff() {
    const auto* panel = Find<GameModeLobbyPanel>();
    return panel && panel->teeOffButton->Shown() != Button::State::Disabled;
  }
  void TeeOff() {
    RunUntil([&] { return CanTeeOff(); });
    Press(Find<GameModeLobbyPanel>()->teeOffButton->gameObject);
  }
  void ExpectGameBegins() {
    AwaitEnd(game);
    EXPECT_EQ(game->result, GameModeCommand::Result::PlayGame);
    ASSERT_TRUE(ClientSession::Instance().activeGameSession);
  }
};
