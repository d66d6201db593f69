/*
 * Gives tests of the friends screens a signed-in player, ids of other players, and helpers that
 * open the screens, read their lists and make requests fail. Arrive comes first and OpenFriends
 * next, after which the list helpers have rows to read. The waiting helpers give up after a short
 * timeout and then check, so a failure reports the actual content instead of hanging.
 */
#pragma once
#include "engine/ui/controls/TextInput.h"
#include "engine/ui/templates/PanelCheck.h"
#include "menu/TopHomeMenuPanel.h"
#include "net/transport/ClientSession.h"
#include "shop/catalogue/ShoppingTest.h"
#include "social/FriendsLoaderCommand.h"
#include "social/FriendsLogic.h"
#include "social/friends/FriendList.h"
#include "social/friends/FriendsCommand.h"

struct FriendsTest : ShoppingTest {
  static constexpr const char *marlow = "6f1c2a52-0b1d-4f6e-9c3b-5a7d1e8f2b03",
                              *alex = "6f1c2a52-0b1d-4f6e-9c3b-5a7d1e8f2b07",
                              *tamsin = "6f1c2a52-0b1d-4f6e-9c3b-5a7d1e8f2b04",
                              *ilse = "6f1c2a52-0b1d-4f6e-9c3b-5a7d1e8f2c05",
                              *okoro = "6f1c2a52-0b1d-4f6e-9c3b-5a7d1e8f2c01",
                              *renzo = "6f1c2a52-0b1d-4f6e-9c3b-5a7d1e8f2c03";
  using Names = std::vector<std::string>;

  void Arrive(const std::string& name = "Robin", const std::string& password = "green18") {
    ShoppingTest::Arrive(name, password);
    // Waits until the blocked players were requested and no loader is left, so that tests start
    // with complete friend data.
    RunUntil([&] { return CallsOf("GetBlockedPlayers") > 0 && !Find<FriendsLoaderCommand>(); });
  }
  void OpenFriends(const char* tab = nullptr) {
    Click("ButtonFriends");
    RunUntil([&] { return Find<FriendEntry>() != nullptr; });
    if (tab) Click(tab);
  }
  static Names NamesOf(const FriendsLogic::Friends& players) {
    Names names;
    for (const auto& player : players) names.push_back(player->username);
    return names;
  }
  Names Listed(const std::string& list) {
    return Seen(list) ? NamesOf(Seen(list)->Find<FriendList>()->Players()) : Names();
  }
  void AwaitListed(const std::string& list, const Names& names) {
    const auto isOver = BeginTimeout(0.5);
    // Listed also returns no names for a hidden list, so an expected empty list has to be seen
    // before the wait can end early.
    RunUntil([&] { return (Seen(list) && Listed(list) == names) || isOver(); });
    EXPECT_EQ(Listed(list), names);
  }
  void ClickRow(const std::string& userId) { Click("PlayerButton_" + userId); }
  void AwaitText(const std::string& text) {
    const auto isOver = BeginTimeout(0.5);
    RunUntil([&] { return Reads(text) || isOver(); });
    EXPECT_TRUE(Reads(text)) << text;
  }
  void Fail(const std::string& operation, int errorCode = 1) {
    // Fail("BuddyOp") sends "kind=errorCode&operation=BuddyOp&value=1".
    server.Fault("kind=errorCode&operation=" + operation + "&value=" + std::to_string(errorCode));
  }
  Ref<FriendsLoaderCommand> Load(FriendsLoaderCommand::DataType type, const std::string& userId = {}) {
    const auto loader = FriendsLoaderCommand::Create(nullptr, type, userId);
    Complete(loader);
    return loader;
  }
  // The panel catalogue doesn't include these rows, because code creates them.
  void Look(const std::string& name, int width = 1334, int height = 750) {
    Pass(3);
    Photograph("friends-" + name, width, height);
    for (const auto* row : world.Root()->FindAllInChildren<FriendEntry>()) {
      for (Label* label : row->gameObject->FindAllInChildren<Label>()) {
        // Player names may be cut, because their length isn't under the layout's control. Other
        // labels in a row must fit.
        if (label->gameObject->name != "playerNameLabel") EXPECT_FALSE(label->IsCut()) << name << ": " << label->Text();
      }
    }
  }
  void PressReturn(const std::string& input = "searchInput") {
    TextInput* field = Seen(input)->Find<TextInput>();
    // Raises the submit event directly, so the field needs no focus, but it must be on screen.
    field->onSubmit.Raise(field);
    Pass(0.5);
  }
};
