/*
 * Covers the two ways to pick a player for a game: the list of friends, which also has a search,
 * and the search among all players. Both commands work through the same
 * GameModeInvitePlayersPanel, so Rows, Search and PressRowButton serve both, and both leave the
 * choice in selectedActor. A command is ended with End before the next one is opened, because the
 * helpers act on whichever panel they find.
 */
#include "engine/ui/touch/UiInput.h"
#include "multiplayer/invite/GameModeFriendListCommand.h"
#include "multiplayer/invite/GameModeInvitePlayersPanel.h"
#include "multiplayer/invite/GameModeSearchPlayersCommand.h"
#include "social/FriendsTest.h"

struct Inviting : FriendsTest {
  // Needs an open panel. The names come in the order of the rows, so comparing them checks the
  // order as well.
  Names Rows() {
    Names names;
    for (const auto* row : Find<GameModeInvitePlayersPanel>()->AllInvitees()) {
      names.push_back(row->Find<GameModeInviteeEntry>()->actor.username);
    }
    return names;
  }
  // The caller's Ref keeps the command alive after Destroy, so selectedActor and result can still
  // be read.
  void End(const Ref<BaseCommand>& choice) {
    AwaitEnd(choice);
    choice->Destroy();
    Pass(0.2);
  }
  void Search(const std::string& name) {
    Type("InputSearch", name);
    Click("ButtonSearch");
  }
  // A name that isn't listed presses nothing and fails nothing here; it shows in what the caller
  // expects next.
  void PressRowButton(const std::string& name, const char* button) {
    for (auto* row : Find<GameModeInvitePlayersPanel>()->AllInvitees()) {
      if (row->Find<GameModeInviteeEntry>()->actor.username == name) UiInput::Click(row->FindByName(button));
    }
    Pass(1);
  }
};

TEST_F(Inviting, AHostChoosesAmongFriendsWhoAreOnlineOrByName) {
  Arrive();
  const auto open = [&] {
    // The callback tells the command who is in the game already. It is true for Tamsin alone, who
    // is therefore left out.
    const auto list = GameModeFriendListCommand::Create(nullptr, [&](const std::string& id) { return id == tamsin; });
    list->Run();
    RunUntil([&] { return Find<GameModeInvitePlayersPanel>() != nullptr; });
    return list;
  };
  auto list = open();
  EXPECT_EQ(Rows(), (Names{"Marlow", "Pia"})) << "Tamsin plays already";
  Photograph("invite-friends");
  PressRowButton("Marlow", "ButtonInfo");
  AwaitText("Member since");
  Pass(1);
  Photograph("invite-profile");
  PressRowButton("Pia", "ButtonInfo");  // the list beside the open card still reacts
  AwaitText("Member since");
  ApplicationEventManager::PressBackKey();  // closes the card
  Pass(1);

  Type("InputSearch", "Marlow");
  // Goes back while the SearchUser request is under way, which the Search helper can't do.
  GoBackDuring("SearchUser", "ButtonSearch");
  EXPECT_EQ(Rows().size(), 2u) << "a cancelled search should keep the friend list";
  Click("ButtonClearSearch");
  Pass(1);

  Search("ma");
  EXPECT_EQ(Rows().size(), 2u) << "a search for two letters should keep the friend list";
  // An unknown name and a player who is offline lead to the same message, and clearing the input
  // brings both friends back.
  for (const char* name : {"nobody at all", "Margot"}) {
    Search(name);
    AwaitText("No online players");
    Photograph("invite-nobody");
    Click("ButtonClearSearch");
    RunUntil([&] { return Rows().size() == 2; });
  }
  PressRowButton("Marlow", "ButtonInvite");
  End(list);
  EXPECT_EQ(list->selectedActor->userId, marlow);

  list = open();
  // The spaces around the name must not matter. No row is clicked: the exact match ends the
  // command.
  Search(" Okoro ");
  End(list);
  EXPECT_EQ(list->selectedActor->userId, okoro) << "a search for an exact name should select that player";

  // Without the buddy list there is nothing to show, so the command has to close after the dialog.
  Fail("GetBuddyList");
  list = GameModeFriendListCommand::Create(nullptr, [](const std::string&) { return false; });
  list->Run();
  CloseDialog();
  End(list);
  EXPECT_EQ(list->result, GameModeFriendListCommand::CommandResult::Close);
}

TEST_F(Inviting, PlayerSearchListsOnlineMatchesAndSelectsExactName) {
  Arrive();
  const auto open = [&] {
    const auto search = GameModeSearchPlayersCommand::Create(nullptr);
    search->Run();
    return search;
  };
  auto search = open();
  Click("ButtonClose");
  End(search);
  EXPECT_FALSE(search->selectedActor);

  search = open();
  // Three letters are enough for a search, and they fit both Marlow and Margot.
  Search("mar");
  RunUntil([&] { return !Rows().empty(); });
  Photograph("invite-search");
  const Names found = Rows();
  EXPECT_EQ(found, Names{"Marlow"}) << "Margot is offline";
  Click("InputSearch");
  EXPECT_EQ(Rows(), found) << "a click on the input should keep the results";
  Click("ButtonClearSearch");
  // There is no friend list to fall back on here, so clearing the input leaves no rows.
  EXPECT_EQ(Rows(), Names());
  // One letter too many must select nobody. The input is then corrected and sent with the return
  // key instead of the button.
  Search("Okorro");
  AwaitText("No online players");
  Type("InputSearch", "Okoro");
  PressReturn("InputSearch");
  End(search);
  EXPECT_EQ(search->selectedActor->userId, okoro);
}
