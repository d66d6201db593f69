/*
 * Plays through a multiplayer lobby as host and as guest, from the play menu to the start of the
 * game or back to the menu. The fixture goes one window at a time, and each step stores the
 * command it has awaited for the later helpers. So OpenPlayMenu comes first, then OpenSetup or
 * OpenLobby, while a guest gets into the lobby by an invitation. State is read by queries inside a
 * short-lived view context, and changes are made by triggering the entities or rows that such
 * queries return. Server faults and a second player, Alex, supply the events from outside.
 */
#include "entitystore/entry/MultiplayerGameOptionsCommand.h"
#include "entitystore/lobby/LobbyQuery.h"
#include "entitystore/lobby/MultiplayerLobbyCommand.h"
#include "entitystore/setup/MultiplayerGameSetupCommand.h"
#include "menu/TopHomeMenuCommand.h"
#include "menu/TopMainMenuCommand.h"
#include "menu/TopMenuPlayCommand.h"
#include "menu/TopMenuPlayPanel.h"
#include "multiplayer/lobby/LobbyTest.h"
#include "shop/catalogue/purchase/PurchaseFlowCommand.h"
#include "shop/equipment/screen/TopEquipmentCommand.h"
#include "social/invitations/ClientInvitationEntry.h"
#include "social/invitations/Invitation.h"
#include "state/game/GameSession.h"

namespace {
namespace Setup = MultiplayerGameSetupQuery;
using Group = Setup::OptionGroupType;
using LobbyComponents::SlotIndex, LobbyComponents::SlotStateType;

// The lobby that is built from entities. The tests trigger the actions of its windows directly.
struct DevelopersLobby : LobbyTest {
  // Held by a Ref, because the tests read the result and the running state after the menu may have
  // ended.
  Ref<TopMenuPlayCommand> menu;

  void OpenPlayMenu() {
    Find<TopHomeMenuCommand>()->Suspend();
    menu = TopMenuPlayCommand::Create(Find<TopMainMenuCommand>(), nullptr, nullptr);
    menu->Run();
    Await<TopMenuPlayPanel>();
  }
  // Reports a click on a newly made object to the panel. The object carries just the name and, if
  // given, an entry with the invitation, so the real button doesn't have to be on screen.
  void ClickFake(const char* name, const std::shared_ptr<Invitation>& invitation = nullptr) {
    const Ref<GameObject> clicked = GameObject::Create(name, world.Root());
    if (invitation) clicked->Add<ClientInvitationEntry>()->Init(invitation);
    Find<TopMenuPlayPanel>()->clicks->FakeClick(clicked);
  }

  // ---- Settings
  MultiplayerGameSetupCommand* setup = nullptr;
  // Enters a context of the setup's model for the length of the question, since queries that are
  // called without a context need an entered one. The context ends with this call. The auto return
  // type drops references, so the answer is a copy and can be used afterwards.
  template <class Question>
  auto AskSetup(Question question) {
    LobbyDataViewContext context(setup->Model());
    const LobbyDataViewContextBlock block(context);
    return question();
  }
  void OpenSetup() {
    ClickFake(MultiplayerGameOptionsCommand::hostName);
    setup = Await<MultiplayerGameSetupCommand>();
    // The command can be found before its options are there. The helpers below use Single, which
    // throws if there is no row, so this waits until a wind option is selected.
    RunUntil([&] { return AskSetup([] { return !Setup::GetSelectedOptionValue.Many(Group::Wind).empty(); }); });
  }
  // Needs exactly one selected option in the group, as Single throws for none and for several.
  std::string Chosen(Group group) {
    return AskSetup([&] { return Setup::GetSelectedOptionArchetype.Single(group).DisplayValue(); });
  }
  bool IsLocked(Group group) {
    return AskSetup(
        [&] { return Setup::GetOptionGroupByType.Single(group).lobbyEntity.HasComponent<Setup::OptionGroupLocked>(); });
  }
  // Looks the option up by the text that the player sees, then triggers it outside the context. A
  // choice can change other groups too, so some time passes before the caller checks them.
  void Choose(Group group, const std::string& text) {
    const LobbyEntity option = AskSetup([&] {
      for (const auto& offered : Setup::GetOrderedOptionsByType.Many(group)) {
        if (offered.DisplayValue() == text) return offered.lobbyEntity;
      }
      // A default entity doesn't exist, so an unknown text ends in the assertion below, which
      // prints it.
      return LobbyEntity();
    });
    // A failed assertion leaves just this helper: no action is created, but the calling test goes
    // on.
    ASSERT_TRUE(option.Exist()) << text;
    setup->Model().CreateUserTriggeredAction(option);
    Pass(0.1);
  }
  // Unlike Choose, this lets no time pass. The caller has to wait for the effect, as OpenLobby
  // does by awaiting the lobby's command.
  void PressInSetup(Setup::ActionType action) {
    const LobbyEntity button = AskSetup([&] { return Setup::GetActionByType.Single(action).lobbyEntity; });
    setup->Model().CreateUserTriggeredAction(button);
  }

  // ---- Lobby
  MultiplayerLobbyCommand* lobby = nullptr;
  // Opens the lobby as its host and returns once the first free slot offers to add a player. A
  // test in which Robin is a guest can't use this and sets the lobby pointer itself.
  void OpenLobby() {
    OpenSetup();
    PressInSetup(Setup::ActionType::CreateGame);
    lobby = Await<MultiplayerLobbyCommand>();
    AwaitState(SlotIndex::Slot1, SlotStateType::AddPlayerState);
  }
  // The counterpart of AskSetup for the lobby's model. Each call has a new context and so works
  // out its answer from the current entities.
  template <class Question>
  auto Ask(Question question) {
    LobbyDataViewContext context(lobby->Model());
    const LobbyDataViewContextBlock block(context);
    return question();
  }
  // Gives nullopt while the slot has no row. Single would throw then, and AwaitState could not
  // poll a lobby that is still filling.
  std::optional<SlotStateType> StateOf(SlotIndex index) {
    return Ask([&]() -> std::optional<SlotStateType> {
      const auto& slots = LobbyQuery::GetSlotByIndex.Many(index);
      return slots.empty() ? std::nullopt : std::optional(slots.front().Slot().state);
    });
  }
  void AwaitState(SlotIndex index, SlotStateType state) {
    // Adds the slot and the state to the message if the wait fails. Without it, the many waits of
    // one test would be hard to tell apart.
    SCOPED_TRACE(NameOf(index) + " " + NameOf(state));
    RunUntil([&] { return StateOf(index) == state; });
  }
  // Takes the one row that the action query offers for the parameters and triggers it after the
  // context has been left. If the action isn't offered, Single throws, so a test can't trigger
  // what the lobby doesn't allow at that moment.
  template <class Action, class... Parameter>
  void Trigger(const Action& action, Parameter... parameter) {
    const auto row = Ask([&] { return action.Single(parameter...); });
    LobbyViewModel(lobby->Model()).Trigger(row);
    Pass(0.1);
  }
  // Opens the friend list of a free slot and picks the friend by name. It returns without waiting
  // for the outcome, so the caller awaits the state it expects.
  void InviteTo(SlotIndex index, const std::string& name) {
    Trigger(LobbyQuery::SlotGetFriendsAction, index);
    AwaitState(index, SlotStateType::SelectFriendState);
    const auto friends = Ask([&] { return LobbyQuery::SelectFriendSlotAction.Many(index); });
    // The rows are a copy, so triggering one can't disturb the loop. A name that isn't listed
    // triggers nothing, and the caller's next wait fails.
    for (const auto& row : friends) {
      if (row.selectedComponent.userName == name) LobbyViewModel(lobby->Model()).Trigger(row);
    }
  }
  void AwaitReadyToPlay() {  // Alex's client waits for this report
    AlexHears<PropertyChangedEvent>([](const PropertyChangedEvent& change) {
      // The key is checked first, because a change of another property doesn't have to contain it.
      return change.data.contains("Equipping") && change.data.at("Equipping") == "readyToPlay";
    });
  }
  bool IsReady() {
    return Ask([] { return LobbyQuery::GetLobbyState.Single() == LobbyComponents::LobbyStateType::ReadyValid; });
  }
};
}  // namespace

// Ranked mode takes options out of the player's hands, and a game type can in turn change the
// mode. Each step starts from the result of the one before, so the order of the choices matters.
TEST_F(DevelopersLobby, GameModeAndTierLimitTheOptions) {
  Arrive();
  OpenPlayMenu();
  OpenSetup();
  Photograph("developers-setup");
  EXPECT_EQ(Chosen(Group::GameMode), "Practice");
  EXPECT_FALSE(IsLocked(Group::Tees));

  // High is chosen first so that Moderate, expected below, must come from the switch to ranked.
  Choose(Group::Wind, "High");
  Choose(Group::GameMode, "Ranked");
  EXPECT_TRUE(IsLocked(Group::Tees) && IsLocked(Group::Wind) && !IsLocked(Group::ShotTimer));
  EXPECT_EQ(Chosen(Group::HoleLocations), "Medium")
      << "ranked games should use the hole locations of the player's tier";
  EXPECT_EQ(Chosen(Group::Wind), "Moderate");

  Choose(Group::GameType, "MatchPlay");
  EXPECT_EQ(Chosen(Group::GameMode), "Practice") << "match play should switch to practice, because it can't be ranked";
  EXPECT_FALSE(IsLocked(Group::Wind));
  // Blitz locks a single group of the two checked here: the lies, but not the wind.
  Choose(Group::GameType, "BlitzMultiplayer");
  EXPECT_TRUE(IsLocked(Group::Lies) && !IsLocked(Group::Wind));

  PressInSetup(Setup::ActionType::Quit);
  // Gives an unwanted OpenGame call time to show up before the calls are counted.
  Pass(0.5);
  EXPECT_TRUE(menu->IsRunning());
  EXPECT_EQ(CallsOf("OpenGame"), 0);
}

TEST_F(DevelopersLobby, TakesTheFirstTeesWhereTheCourseLacksThoseOfTheTier) {
  ShoppingTest::Arrive("Leif", "legend7");
  OpenPlayMenu();
  OpenSetup();
  // Medium and Back differ from what is expected below, so Hard and Champion can't be left over
  // from the player's own choice.
  Choose(Group::HoleLocations, "Medium");
  Choose(Group::Tees, "Back");
  Choose(Group::GameMode, "Ranked");
  EXPECT_EQ(Chosen(Group::HoleLocations), "Hard");
  EXPECT_EQ(Chosen(Group::Tees), "Champion");
  PressInSetup(Setup::ActionType::Quit);
  RunUntil([&] { return !Find<MultiplayerGameSetupCommand>(); });
}

TEST_F(DevelopersLobby, FillsItsSlotsAndTeesOff) {
  Arrive();
  OpenPlayMenu();
  OpenLobby();
  // InviteTo picks from the friend list, so the list has to have arrived.
  RunUntil([] { return !ClientSession::Instance().friends.empty(); });
  Photograph("developers-lobby");

  InviteTo(SlotIndex::Slot1, "Pia");
  AwaitState(SlotIndex::Slot1, SlotStateType::Joined);
  RunUntil([&] { return IsReady(); });
  // The next slot is on offer as soon as the one before it is taken.
  EXPECT_EQ(StateOf(SlotIndex::Slot2), SlotStateType::AddPlayerState);
  Trigger(LobbyQuery::CancelSlotOperationAction, SlotIndex::Slot1);
  AwaitState(SlotIndex::Slot1, SlotStateType::AddPlayerState);
  EXPECT_FALSE(IsReady());

  // An invitation that can't be sent frees its slot.
  server.Fault("kind=errorCode&operation=Invite&value=1");
  InviteTo(SlotIndex::Slot1, "Pia");
  // InviteTo has already seen SelectFriendState, so this wait can't be met by the free slot from
  // before the invitation.
  AwaitState(SlotIndex::Slot1, SlotStateType::AddPlayerState);

  // An invitation whose reply gets lost has been sent all the same.
  server.Fault("kind=drop&operation=Invite");
  InviteTo(SlotIndex::Slot1, "Pia");
  AwaitState(SlotIndex::Slot1, SlotStateType::Joined);
  server.Fault("kind=drop&operation=KickPlayer");
  // Here the reply to the removal is lost, and the slot must become free all the same.
  Trigger(LobbyQuery::CancelSlotOperationAction, SlotIndex::Slot1);
  AwaitState(SlotIndex::Slot1, SlotStateType::AddPlayerState);

  // The slot also becomes free if a player declines, or accepts and leaves.
  InviteTo(SlotIndex::Slot1, "Tamsin");
  // Tamsin is the one who declines. Seeing the waiting state first proves that the invitation went
  // out.
  AwaitState(SlotIndex::Slot1, SlotStateType::WaitingForInviteResult);
  AwaitState(SlotIndex::Slot1, SlotStateType::AddPlayerState);
  alex.SignIn("Alex", "larkclub5");
  InviteTo(SlotIndex::Slot1, "Alex");
  AwaitState(SlotIndex::Slot1, SlotStateType::WaitingForInviteResult);
  Rooms::Accept(alex);
  AwaitState(SlotIndex::Slot1, SlotStateType::EquippingSettingUp);
  Rooms::Send(alex, "Quit", {{"Data_String_Reason", ""}, {"Filter", "1"}});
  AwaitState(SlotIndex::Slot1, SlotStateType::AddPlayerState);

  // Two players are invited, and the first invitation is cancelled: the other player moves up.
  InviteTo(SlotIndex::Slot1, "Alex");
  AwaitState(SlotIndex::Slot2, SlotStateType::AddPlayerState);
  InviteTo(SlotIndex::Slot2, "Pia");
  AwaitState(SlotIndex::Slot2, SlotStateType::Joined);
  // Pia has joined, but Alex hasn't answered yet, and one open invitation keeps the lobby from
  // being ready.
  EXPECT_FALSE(IsReady());
  Trigger(LobbyQuery::CancelSlotOperationAction, SlotIndex::Slot1);
  // Pia was in Slot2. As Alex never joined, Joined in Slot1 can only mean that Pia has moved up.
  AwaitState(SlotIndex::Slot1, SlotStateType::Joined);
  RunUntil([&] { return IsReady(); });
  Trigger(LobbyQuery::CancelSlotOperationAction, SlotIndex::Slot1);
  AwaitState(SlotIndex::Slot1, SlotStateType::AddPlayerState);

  InviteTo(SlotIndex::Slot1, "Pia");
  RunUntil([&] { return IsReady(); });
  Photograph("developers-lobby-ready");
  Trigger(LobbyQuery::LobbyTeeOffAction);
  AwaitEnd(menu);
  EXPECT_EQ(menu->result, TopMenuPlayCommand::Result::Multi);
  ASSERT_TRUE(ClientSession::Instance().activeGameSession);
  // The host and Pia.
  EXPECT_EQ(Game().playerGameSessions.size(), 2u);
}

// A removal that fails must not undo what the guest did in the meantime. Alex finishes equipping
// while the host's event poll is held back, so the lobby learns of it only after the cancellation
// has begun.
TEST_F(DevelopersLobby, GuestIsReadyAfterAFailedRemoval) {
  Arrive();
  OpenPlayMenu();
  OpenLobby();
  RunUntil([] { return !ClientSession::Instance().friends.empty(); });
  alex.SignIn("Alex", "larkclub5");
  InviteTo(SlotIndex::Slot1, "Alex");
  AwaitState(SlotIndex::Slot1, SlotStateType::WaitingForInviteResult);
  Rooms::Accept(alex);
  AwaitState(SlotIndex::Slot1, SlotStateType::EquippingSettingUp);

  // Alex's event is on its way when the host cancels the slot.
  Rooms::SetOwn(alex, "Equipping", "done");
  server.Fault("kind=hold&operation=GetEvents");
  server.Fault("kind=errorCode&value=1&operation=KickPlayer");
  // Waits for a poll that begins after the fault was set, so that Alex's event is held back before
  // the slot is cancelled.
  const int polls = CallsOf("GetEvents");
  RunUntil([&] { return CallsOf("GetEvents") > polls; });
  Trigger(LobbyQuery::CancelSlotOperationAction, SlotIndex::Slot1);
  EXPECT_EQ(StateOf(SlotIndex::Slot1), SlotStateType::Kicking);
  server.Post(server.Http() + "/control/release", "");
  // Before the cancellation the slot was in EquippingSettingUp. Going back to that state would be
  // wrong, because Alex is done by now.
  AwaitState(SlotIndex::Slot1, SlotStateType::Joined);
  RunUntil([&] { return IsReady(); });

  Trigger(LobbyQuery::LobbyTeeOffAction);
  AwaitReadyToPlay();
  AwaitEnd(menu);
  EXPECT_EQ(Game().shotTimeout, 90);
}

// If the game can't start, the client leaves the room exactly once, and a new lobby can be opened.
TEST_F(DevelopersLobby, LeavesTheRoomWhenTheGameCantBegin) {
  Arrive();
  OpenPlayMenu();
  // Each of the two calls fails once after teeing off. The second round also shows that a new
  // lobby opens from the same menu after a failed start.
  for (const char* step : {"GetProfile", "GameSetup"}) {
    SCOPED_TRACE(step);
    OpenLobby();
    RunUntil([] { return !ClientSession::Instance().friends.empty(); });
    InviteTo(SlotIndex::Slot1, "Pia");
    RunUntil([&] { return IsReady(); });
    // Counted before teeing off, so that each Quit which follows the failure is included.
    const int quits = CallsOf("Quit");
    server.Fault(std::string("kind=errorCode&value=1&operation=") + step);
    Trigger(LobbyQuery::LobbyTeeOffAction);
    CloseDialog();
    RunUntil([&] { return CallsOf("Quit") > quits; });
    // A second Quit would arrive in this time and break the exact count below.
    Pass(0.5);
    EXPECT_EQ(CallsOf("Quit"), quits + 1);
    EXPECT_TRUE(menu->IsRunning());
    EXPECT_FALSE(RavorerRequestHandler::Instance().IsActorSessionActive());
  }

  // The only guest leaves just before the host tees off.
  OpenLobby();
  alex.SignIn("Alex", "larkclub5");
  InviteTo(SlotIndex::Slot1, "Alex");
  AwaitState(SlotIndex::Slot1, SlotStateType::WaitingForInviteResult);
  Rooms::Accept(alex);
  AwaitState(SlotIndex::Slot1, SlotStateType::EquippingSettingUp);
  Rooms::SetOwn(alex, "Equipping", "done");
  RunUntil([&] { return IsReady(); });
  Rooms::Send(alex, "Quit", {{"Data_String_Reason", ""}, {"Filter", "1"}});
  Trigger(LobbyQuery::LobbyTeeOffAction);
  // Read after Alex has quit, so that Alex's call can't be taken for the host's.
  int quits = CallsOf("Quit");
  CloseDialog();
  RunUntil([&] { return CallsOf("Quit") > quits; });
  Pass(0.5);

  OpenLobby();
  quits = CallsOf("Quit");
  PressBack();
  RunUntil([&] { return CallsOf("Quit") > quits; });
  EXPECT_FALSE(Find<MultiplayerLobbyCommand>());
  EXPECT_TRUE(menu->IsRunning());
}

TEST_F(DevelopersLobby, AGuestPacksTheBagAndFollowsTheHost) {
  // Serves twice: for the rooms that Alex hosts and for the GameSetup that starts the game at the
  // end.
  const char* const game = "Type=1;CourseId=LARK;NumOfHoles=front_9;Mode=2;MP=4;ShotTimeout=60;STC=2;challenge=0";
  Arrive();
  OpenPlayMenu();
  alex.SignIn("Alex", "larkclub5");
  // Lets Alex host a new room and takes Robin into it by the invitation. The host is in Slot0 and
  // the local player in Slot1. It can be called again once the lobby before has closed.
  const auto accept = [&] {
    Rooms::Host(alex, game);
    Rooms::Invite(alex, "Robin");
    const auto& invitations = ClientSession::Instance().invitations;
    RunUntil([&] { return !invitations.empty(); });
    Photograph("developers-invitations");
    ClickFake(MultiplayerGameOptionsCommand::joinName, invitations.front());
    lobby = Await<MultiplayerLobbyCommand>();
    AwaitState(SlotIndex::Slot1, SlotStateType::LocalGuestEquippingSettingUp);
    EXPECT_EQ(StateOf(SlotIndex::Slot0), SlotStateType::GuestHost);
  };

  const auto leave = [&] { Rooms::Send(alex, "Quit", {{"Data_String_Reason", ""}, {"Filter", "1"}}); };
  // The three seconds give late events a chance to close the menu or to open the session again.
  const auto expectBackInMenu = [&] {
    RunUntil([&] { return !Find<MultiplayerLobbyCommand>(); });
    Pass(3);
    EXPECT_TRUE(menu->IsRunning());
    EXPECT_FALSE(RavorerRequestHandler::Instance().IsActorSessionActive());
  };

  accept();
  Photograph("developers-lobby-guest");
  Trigger(LobbyQuery::SlotEquipAction, SlotIndex::Slot1);
  Await<TopEquipmentCommand>();
  Pass(2);
  PressBack();
  // Closing the bag is what makes the guest ready: the slot changes, and the report goes out to
  // the host.
  AwaitState(SlotIndex::Slot1, SlotStateType::LocalGuestJoined);
  AwaitReadyToPlay();
  Click("ButtonSoftCurrency");
  Await<PurchaseFlowCommand>();
  EXPECT_TRUE(menu->IsRunning()) << "the game should be able to begin while the player looks at the coins";
  Pass(1);
  PressBack();
  menu->Suspend();  // as for an urgent message
  menu->Resume();
  EXPECT_FALSE(Find<MultiplayerGameOptionsCommand>()->IsRunning()) << "an open lobby should hide the buttons to others";

  // Pia and then Robin are removed.
  const auto kick = [&](const char* actor) { Rooms::Send(alex, "KickPlayer", {{"ActorNr", actor}, {"Status", "4"}}); };
  Rooms::Invite(alex, "Pia");
  AwaitState(SlotIndex::Slot2, SlotStateType::GuestJoined);
  kick("4");
  AwaitState(SlotIndex::Slot2, SlotStateType::GuestAddPlayerState);
  kick("3");
  expectBackInMenu();
  // Robin is out already. Alex leaves as well, so that the next accept begins with a new room.
  leave();

  accept();
  leave();  // without the host, nobody can start the game
  expectBackInMenu();

  accept();
  // The session expires during a poll for events, which must lead the guest back to the menu just
  // as a removal does.
  server.Fault("kind=expireSession&operation=GetEvents");
  expectBackInMenu();
  leave();

  // The host starts while the guest's bag is still open.
  accept();
  Trigger(LobbyQuery::SlotEquipAction, SlotIndex::Slot1);
  Await<TopEquipmentCommand>();
  Rooms::Send(alex, "Start", {{"Data_String_GameKey", "k"}});
  Rooms::Send(alex, "GameSetup", {{"Name", game}});
  // The bag was never closed, so the menu must end with the game although the guest hasn't become
  // ready.
  AwaitEnd(menu);
  EXPECT_EQ(menu->result, TopMenuPlayCommand::Result::Multi);
}
