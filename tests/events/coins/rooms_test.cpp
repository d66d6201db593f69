/*
 * Tests how a player gets into a coin room, from the list of rooms or by a deep link. The fixture
 * starts the selection command, finds rooms by name and taps them; a test then waits for the
 * command to end and reads its result and the chosen game. Between these steps the tests change
 * the player's coins or division, or hold back and refuse server replies, to reach the dialogs for
 * missing coins, closed rooms and failed loading.
 */
#include "core/events/ApplicationEventManager.h"
#include "core/settings/PlayerPrefsHelper.h"
#include "core/settings/PlayerPrefsKey.h"
#include "core/text/StringHelper.h"
#include "engine/ui/touch/UiInput.h"
#include "events/EventDeepLinks.h"
#include "events/coins/CoinsLeaderboardPanel.h"
#include "events/coins/MPCoinGameSelectionCommand.h"
#include "events/coins/RoomSelectPanel.h"
#include "events/shootouts/card/ShootoutsRoomSelectEntryPanel.h"
#include "net/transport/ClientSession.h"
#include "shop/catalogue/purchase/PurchaseFlowPanel.h"
#include "shop/gear/GearTest.h"
#include "state/game/rules/GameEventHandlers.h"

namespace {
using Result = MPCoinGameSelectionCommand::Result;

struct CoinRooms : GearTest {
  void Open(const DeepLinkPtr& link = nullptr) {
    // The command stays referenced after it has ended, so that its result can still be read. A
    // later call replaces it.
    selection = MPCoinGameSelectionCommand::Create(nullptr, link);
    selection->Run();
  }
  RoomSelectPanel* AwaitRooms() {
    auto* panel = Await<RoomSelectPanel>();
    Pass(0.5);
    return panel;
  }
  RoomSelectEntry* Room(const std::string& name) {
    // Searches everything on the screen; null means that the room is not listed, which one test
    // relies on.
    for (RoomSelectEntry* entry : world.Root()->FindAllInChildren<RoomSelectEntry>()) {
      if (entry->riskPool.name == name) return entry;
    }
    return nullptr;
  }
  void Tap(const std::string& name) {
    RoomSelectEntry* room = Room(name);
    // Raises the button's click event directly, so a room needn't be scrolled into view. The room
    // has to be listed.
    room->button->onClick.Raise(room->gameObject);
    Pass(0.2);
  }
  static DeepLinkPtr LinkTo(int room) {
    const auto link = std::make_shared<CoinRoomDeepLink>();
    link->roomIndex = room;
    return link;
  }
  Ref<MPCoinGameSelectionCommand> selection;
};
}  // namespace

TEST_F(CoinRooms, AreChosenByATap) {
  Begin();
  Me().currentWeeklyDivision = 0;  // as if the week had ended after the profile was loaded
  Open();
  AwaitRooms();
  // Opening the rooms has to fetch the division again and replace the outdated zero.
  RunUntil([&] { return Me().currentWeeklyDivision == 2; });
  Photograph("coin-rooms");
  EXPECT_FALSE(Room("SUMMIT")->gameObject->IsActive() && !Room("SUMMIT")->IsLocked())
      << "the room for masters should be hidden or locked";
  EXPECT_EQ(Room("GLEN"), nullptr) << "a closed room should not be listed";
  EXPECT_TRUE(Reads("2.5K") && Reads("5.0K") && Reads("Gimmes: 1 ft"));
  Click("ButtonRoomInfo");
  Photograph("coin-room-info");
  ApplicationEventManager::PressBackKey();  // closes the room's information
  Pass(0.2);
  EXPECT_TRUE(Seen("ButtonRoomInfo") && !Seen("ButtonCloseRoomInfo"));

  Tap("LIGHTHOUSE");
  AwaitEnd(selection);
  ASSERT_EQ(selection->result, Result::Success);
  const auto& game = *selection->selectedGame;
  EXPECT_EQ(game.entryFee, "2500");
  EXPECT_EQ(game.holeGroup, MpGameIdentifier::HoleGroup::Random3);
  EXPECT_TRUE(game.courseIdName == "LARK" || game.courseIdName == "GULL");
  EXPECT_FALSE(game.playBot);
  EXPECT_EQ(PlayerPrefsHelper::GetInt(PlayerPrefsKey::lastPlayedRoom), 3);

  // The shootout is the first tile.
  selection->Destroy();
  // Gives the first selection time to disappear, so that the panel awaited next belongs to the
  // second one.
  Pass(0.1);
  Open();
  AwaitRooms();
  const auto* tile = Find<ShootoutsRoomSelectEntryPanel>();
  tile->button->onClick.Raise(tile->gameObject);
  AwaitEnd(selection);
  EXPECT_EQ(selection->result, Result::Shootout);
}

TEST_F(CoinRooms, StayHiddenBehindTheLeagueAfterAMessage) {
  Begin();
  Open();
  AwaitRooms();
  EXPECT_EQ(Room("ORCHARD")->gameObject->FindByName("labelTees")->Find<Label>()->Text(), "Tees: [5fa248]Easy")
      << "beginners play from the forward tees";
  UiInput::Click(Seen("Division_Status"));
  Await<CoinsLeaderboardPanel>();
  Pass(1);
  // Does what an interrupting message would do. Resuming must not bring the rooms to the front
  // while the league is open.
  selection->Suspend();
  selection->Resume();
  Pass(0.5);
  Photograph("coin-league-after-news");
  EXPECT_FALSE(Seen("ButtonRoomInfo")) << "the rooms should not cover the league";
  Click("ButtonBack");
  RunUntil([&] { return Seen("ButtonRoomInfo"); });
}

TEST_F(CoinRooms, AskBeforeAllCoinsAreAtStake) {
  Begin();
  Open();
  AwaitRooms();
  // Sets the balance one coin below a thousand and keeps the real one, which is restored before
  // the second tap.
  const auto coins = std::exchange(Me().coins, 999);
  Tap("STORM");
  Await<PurchaseFlowPanel>();
  EXPECT_FALSE(Seen("ButtonConfirm")) << "the room should need at least a thousand coins";
  Click("ButtonBack");
  Pass(1);
  Me().coins = coins;
  Tap("STORM");
  RunUntil([&] { return Reads(StringHelper::GetCommaDelimitedNumber(Me().coins)); });
  Photograph("coin-rooms-all-in");
  Click("ButtonCancel");
  Pass(0.5);
  // Refusing the stake returns the player to the rooms; it must not end the selection.
  ASSERT_TRUE(selection->IsRunning());
  Tap("STORM");
  RunUntil([&] { return Seen("ButtonConfirm") != nullptr; });
  Click("ButtonConfirm");
  AwaitEnd(selection);
  EXPECT_EQ(selection->result, Result::Success);
  // A stake of all coins is passed on as "-1" and not as the amount.
  EXPECT_EQ(selection->selectedGame->entryFee, "-1");
}

TEST_F(CoinRooms, ALinkLeadsIntoAnOpenRoomOnly) {
  Begin();
  // The first room is open, so the link alone must finish the selection without a tap.
  Open(LinkTo(0));
  AwaitEnd(selection);
  EXPECT_EQ(selection->result, Result::Success);

  Open(LinkTo(3));  // locked: the rooms are shown
  AwaitRooms();
  Pass(0.5);
  EXPECT_TRUE(selection->IsRunning());
  selection->Destroy();

  Open(LinkTo(99));
  AwaitText("This room is no longer open.");
  Photograph("coin-room-gone");
  CloseDialog();
  AwaitEnd(selection);
  EXPECT_EQ(selection->result, Result::NoSelection);
  // A link to a room that doesn't exist ends the selection, and no game may be left behind for the
  // caller.
  EXPECT_FALSE(selection->selectedGame);
}

TEST_F(CoinRooms, OfferCoinsWhenThePlayerCannotAffordARoom) {
  Begin();
  // One coin short of the 100 that are enough below, so both sides of the limit are tested.
  Me().coins = 99;
  Open(LinkTo(0));
  Await<PurchaseFlowPanel>();
  Photograph("coin-rooms-too-dear");
  EXPECT_TRUE(Reads("Not enough coins") && !Reads("Your wallet"));
  Click("ButtonBack");
  Pass(1);
  // Turning down the offer leads back to the rooms, where the same selection goes on.
  EXPECT_TRUE(selection->IsRunning());
  Me().coins = 100;
  Tap("ORCHARD");
  AwaitEnd(selection);
  EXPECT_EQ(selection->result, Result::Success) << "the balance is just enough";
}

TEST_F(CoinRooms, OpenWithoutTheShootoutWhenItsLoadingIsCancelled) {
  Begin();
  // The reply is held back so that loading is still going on when the player cancels it.
  server.Fault("operation=GetShootout&kind=hold");
  Open();
  Click("ButtonCancel");
  // The late reply arrives after the cancellation and must not add the shootout's tile.
  server.Post(server.Http() + "/control/release", "");
  AwaitRooms();
  EXPECT_FALSE(Find<ShootoutsRoomSelectEntryPanel>());
}

TEST_F(CoinRooms, ShowOneErrorWhenLoadingFails) {
  Begin();
  ClientSession::Instance().activeShootoutId.clear();
  server.Fault("kind=errorCode&operation=GetRiskPools&value=1&times=0");
  Open();
  // Closes a single dialog; the selection has to end after that one.
  CloseDialog();
  AwaitEnd(selection);
  EXPECT_EQ(selection->result, Result::NoSelection);
}
