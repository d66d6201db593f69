#include "multiplayer/invite/GameModeLobbyPlayersPanel.h"
#include "net/api/players/GetProfileRequest.h"
#include "social/FriendsTest.h"

struct LobbyCards : FriendsTest {
  Ref<GameModeLobbyPlayersPanel> panel;
  std::vector<Ref<GameModePlayerSlotEntry>> cards;

  void Open() {
    Arrive();
    Find<TopHomeMenuPanel>()->Hide(true);
    panel = CreateGameModeLobbyPlayersPanel();
    cards.push_back(panel->SetHost());
    for (int i = 0; i < 3; ++i) cards.push_back(panel->SetGuest());
    cards[0]->InitAsHost(Me());
    cards[1]->ShowInitialCard();
    cards[2]->InitDeactivatedCard();
    cards[3]->InitDeactivatedCard();
  }
  bool Shows(int card, const char* part) {
    const auto* object = cards[std::size_t(card)]->gameObject->FindByName(part);
    return object && object->IsActiveInTree();
  }
  std::string Text(int card, const char* label) {
    return cards[std::size_t(card)]->gameObject->FindByName(label)->Find<Label>()->Text();
  }
  GetProfileResponse Profile(const std::string& userId) {
    const auto request = New<GetProfileRequest>(userId);
    Send(request);
    return *request->response;
  }
};

TEST_F(LobbyCards, ShowTheStateOfEachPlayer) {
  Open();
  EXPECT_FALSE(Shows(0, "ButtonAddFriend")) << "nobody befriends themselves";
  EXPECT_THROW(panel->SetGuest(), std::out_of_range);
  cards[2]->SetPlayerBasics(ActorData{.userId = marlow, .username = "Marlow", .country = "NZL"});
  cards[2]->WaitForInvite();
  cards[3]->SearchForPlayer();
  Pass(1);
  Photograph("lobby-cards-choice");

  const auto friendly = Profile(marlow), stranger = Profile(ilse);
  cards[1]->InitDeactivatedCard();
  cards[1]->SetPlayerProfile(friendly);
  cards[1]->SettingUpEquipment();
  EXPECT_FALSE(Shows(1, "ButtonAddFriend"));
  cards[2]->SetPlayerProfile(stranger);
  cards[2]->DoneSettingUpEquipment();
  EXPECT_TRUE(Shows(2, "ButtonAddFriend"));
  cards[3]->InitAsGuest(Me());
  cards[3]->StartEquipmentTimer();
  Pass(5);
  Photograph("lobby-cards-equipping");
  EXPECT_EQ(Text(3, "playerStatus"), "Packing the bag");
  Pass(6);
  EXPECT_EQ(Text(3, "playerStatus"), "Ready");
}

TEST_F(LobbyCards, SayForAMomentWhyAPlayerLeft) {
  Open();
  const auto leave = [&](const char* reason) { return cards[1]->StartRoutine(cards[1]->ShowPlayerQuit(reason)); };
  const auto first = leave("No time");
  Pass(1);
  Photograph("lobby-cards-left");
  const auto second = leave("Another");
  EXPECT_EQ(Text(1, "quitReason"), "No time");
  Pass(0.5);
  EXPECT_FALSE(first->HasEnded());
  Pass(4);
  EXPECT_TRUE(first->HasEnded() && second->HasEnded());

  const auto third = leave("Called away");
  Pass(0.2);
  cards[1]->EndQuitVisuals();
  Pass(0.2);
  EXPECT_TRUE(third->HasEnded()) << "hiding the message about the player who left should end its routine";
}

TEST_F(LobbyCards, FollowTheOrderOfTheLobby) {
  Open();
  GameObject* const place = cards[1]->gameObject->Parent();
  panel->RenameHostSlot(*cards[1], 3);
  EXPECT_EQ(Text(1, "slotNumber"), "") << "a guest's card should not be renumbered as the host's card";
  panel->RenameGuestSlot(*cards[1], 3);
  panel->RenameGuestSlot(*cards[2], 1);
  EXPECT_EQ(place->name + Text(1, "slotNumber"), "2_3_guest4");
  Pass(0.2);
  Photograph("lobby-cards-order");  // the cards are laid out when they are drawn
  EXPECT_GT(place->transform.Position().x, cards[2]->gameObject->transform.Position().x);
}
