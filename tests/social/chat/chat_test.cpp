/*
 * Tests the chat of lobbies, matches and venues with Robin's full client and Alex's raw requests.
 * JoinAlex brings both into one room, and BeginChat adds a game session, a HUD and the chat
 * command. A line from Alex passes through the server and Robin's event handler to the panel,
 * while Robin's lines go through the input field and the send button. Messages, drafts and unread
 * counts outlive the chat command, so several tests destroy it and create another to check what is
 * kept. The tests read the result from the visible labels and from ClientSession.
 */
#include <gmock/gmock.h>

#include "core/commands/CommandHook.h"
#include "core/strings/StringTable.h"
#include "engine/input/PressKey.h"
#include "engine/ui/UiRoot.h"
#include "engine/web/WebForm.h"
#include "menu/TopMainMenuCommand.h"
#include "net/api/multiplayer/ActivateRequest.h"
#include "net/events/SocialEvents.h"
#include "net/events/StakeEvents.h"
#include "net/transport/game/RavorerLogic.h"
#include "play/aim/aimer/AimPanel.h"
#include "play/aim/meter/SwingMeterParameters.h"
#include "play/hud/HUDCommand.h"
#include "play/hud/menu/InGameMenuCommand.h"
#include "play/world/objects/RenderObjectController.h"
#include "social/chat/ChatLogic.h"
#include "social/chat/GameModeChatCommand.h"
#include "social/chat/MPChatCommand.h"
#include "social/chat/MPChatPanel.h"
#include "social/chat/TwoPlayersTest.h"
#include "social/invitations/InvitationManager.h"
#include "social/invitations/InvitePanel.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/rules/GameEventHandlers.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/options/OptionsLogic.h"
#include "state/player/Player.h"
#include "state/player/PlayerLogic.h"
#include "tutorial/state/FTELogic.h"
#include "ui/look/OverlayPanels.h"
#include "venue/VelmoraGameSession.h"

namespace {
using testing::ElementsAre, testing::HasSubstr, testing::StartsWith;

struct Chatting : TwoPlayersTest {
  // Set by JoinAlex from the welcome event. A rematch request has to name this game.
  std::string roomGameId;
  Ref<MPChatCommand> chat;
  Ref<HUDCommand> hud;  // determines where the chat is placed

  // Registers the HUD as the current instance and keeps it for the test. Without a HUD, the chat
  // doesn't show its button.
  void PlaceHud() { *HUDCommand::instance = hud = HUDCommand::Create(nullptr); }
  // Alex opens a room and invites Robin, whose client then activates the invitation. The session
  // id from the invitation must be stored before the ActivateRequest is sent, because that id
  // tells which room to join.
  void JoinAlex() {
    GoHome();
    InviteRobin(alex);
    const RawReply welcome = alex.Game(kGenericRouter, "GetProperty", R"("Channel":"#5","Type":"2")");
    // The welcome event must be the last one in this reply. With no events, or another type at the
    // end, this line would read an invalid pointer.
    roomGameId = ParseXml<GetEventsResponse>(welcome.body).events.back()->As<WelcomeEvent>()->gameId;
    const auto poll = New<GetEventsRequest>();
    Send(poll);
    for (const auto& event : poll->response->events) {
      const auto* invitation = event->As<InvitationEvent>();
      if (invitation) RavorerRequestHandler::Instance().actorSessionId = invitation->actorSessionId;
    }
    // The client's own poll may have fetched the invitation first.
    if (!Invitations().empty()) RavorerRequestHandler::Instance().actorSessionId = Invitations()[0]->actorSessionId;
    const auto join = New<ActivateRequest>();
    Send(join);
    ClientSession::Instance().activeRavorerGame = RavorerLogic::CreateGame(*join->response);
  }

  // Sets up a game between Robin and Alex, and starts its chat.
  void BeginChat(const std::shared_ptr<GameSession>& game = std::make_shared<GameSession>()) {
    JoinAlex();
    const auto other = std::make_shared<Player>();
    other->userId = alexId;
    other->username = "Alex";
    other->csUserId = 1007;
    // Robin is at index 0 and Alex at index 1. Tests that begin a turn by index depend on this
    // order.
    game->playerGameSessions = {std::make_shared<PlayerGameSession>(PlayerLogic::CurrentPlayer()),
                                std::make_shared<PlayerGameSession>(other)};
    ClientSession::Instance().activeGameSession = game;
    // The HUD has to exist before the chat starts, because it determines the chat's place.
    PlaceHud();
    chat = MPChatCommand::Create(nullptr);
    chat->Run();
    RunUntil([&] { return !chat->IsRunning(); });
  }

  // Notifies the listeners of the swing meter without a real swing, then gives the panel time to
  // show or hide.
  void TellOfSwing(int flags) {
    GameLogic::LocalMultiplayerSession()->swingMeterParameters->NotifyChanges(flags);
    Pass(0.5);
  }
  void AlexSays(const std::string& text) {
    // The text is escaped as the real client would send it. Hear then fetches the event at once,
    // so the line has arrived when this method returns.
    alex.Game(kGameServer, "SendGameChatMessage", R"("Message":")" + EscapeUrl(text) + "\"");
    Hear();
  }
  // Returns without waiting for the server's reply, so callers wait for a new row before they
  // compare texts.
  void RobinSays(const std::string& text) {
    Type("ChatInput", text);
    Click("ButtonSendChat");
  }
  // Returns the displayed texts, without markup.
  std::vector<std::string> Rows() {
    std::vector<std::string> texts;
    for (Label* label : Find<BaseChatPanel>()->gameObject->FindAllInChildren<Label>()) {
      const std::string& name = label->gameObject->name;
      // Labels with other names, such as the unread counter, are left out. Line breaks become
      // spaces, so a wrapped message compares as one line.
      if (name == "text" || name == "message") texts.push_back(ReplaceAll(label->ProcessedText(), "\n", " "));
    }
    return texts;
  }
};

TEST_F(Chatting, MessagesGoBothWaysAndAreCountedUntilRead) {
  BeginChat();
  AlexSays("Good luck");
  AlexSays("Mind the water on the left, it has taken three of my balls this week");
  EXPECT_EQ(TextOf("unreadLabel"), "2");
  EXPECT_FALSE(Seen("chatDots"));
  Photograph("chat-closed");
  const auto leaver = std::make_shared<PlayerGameSession>(std::make_shared<Player>());
  leaver->isForfeited = true;
  // The third player has forfeited, so the chat must behave as it does with two: it hides during
  // the preview of a shot and returns afterwards.
  for (const int players : {2, 3}) {
    if (players > 2) Game().playerGameSessions.push_back(leaver);
    TellOfSwing(SwingMeterParameters::PreviewStart);
    EXPECT_FALSE(Seen("ButtonChat")) << players;
    TellOfSwing(SwingMeterParameters::PreviewComplete);
    EXPECT_TRUE(Seen("ButtonChat")) << players;
  }
  Game().playerGameSessions.pop_back();
  const auto lines = ClientSession::Instance().chatMessages;
  EXPECT_EQ(lines.at(0)->userId, alexId);

  // Shared with the handler, which therefore doesn't refer to a local variable of the test.
  const auto activity = std::make_shared<std::vector<bool>>();
  MPChatCommand::onActivity->Add(chat, [activity](bool wasOpen) { activity->push_back(wasOpen); });
  Click("ButtonChat");
  EXPECT_TRUE(MPChatCommand::CoversCourse());
  EXPECT_TRUE(lines.at(1)->hasBeenSeen);
  EXPECT_FALSE(Seen("unreadLabel"));

  server.Fault("operation=SendGameChatMessage&kind=errorCode&value=1");
  // The text contains an escape sequence of its own. Unescaped once, it stays "100%25 + café", but
  // a second pass would turn "%25" into "%".
  RobinSays("100%25 + café");
  CloseDialog();
  EXPECT_EQ(Rows().size(), 2U);
  // The failed text went back to the input, so the button alone sends it again.
  Click("ButtonSendChat");
  RunUntil([&] { return Rows().size() == 3; });
  EXPECT_EQ(Rows().back(), "100%25 + café") << "the failed text should be sent again and unescaped only once";
  EXPECT_EQ(Find<MPChatPanel>()->chatInput->Value(), "");
  EXPECT_EQ(UnescapeUrl(HeardBy<PublicMessageEvent>(alex).value().message), "100%25 + café");
  Photograph("chat-open");

  // The count includes Alex's messages, so it is compared with its value just before.
  const int sent = CallsOf("SendGameChatMessage");
  RobinSays("   ");
  EXPECT_EQ(CallsOf("SendGameChatMessage"), sent) << "a blank message should not be sent";
  Type("ChatInput", "Half a");

  chat->AlertPlayerOfStartOfTurn();
  EXPECT_TRUE(Find<ScreenGlowPanel>());
  Click("ButtonChat");
  EXPECT_FALSE(Find<ScreenGlowPanel>());
  // The handler receives the state before each click: closed when the chat opened, and open when
  // it closed. The start of the turn adds no entry.
  EXPECT_THAT(*activity, ElementsAre(false, true));

  Click("ButtonChat");
  Click("ChatInput");
  EXPECT_EQ(TextInput::Selected()->Value(), "Half a") << "a draft should survive closing the chat";
  chat->Destroy();
  world.Step();
  chat = MPChatCommand::Create(nullptr);  // as when a match follows its lobby
  chat->Run();
  EXPECT_EQ(Find<MPChatPanel>()->chatInput->Value(), "Half a");
}

TEST_F(Chatting, InputFieldHasFocusWhileTheChatIsOpen) {
  BeginChat();
  // Injects text without clicking the input first, so the row appears only if the field already
  // has the focus.
  const auto say = [&](const std::string& text) {
    const auto rows = Rows().size();
    Input::InjectText(text);
    PressKey(KeyCode::Return);
    RunUntil([&] { return Rows().size() > rows; });
    EXPECT_EQ(Rows().back(), text);
  };
  Click("ButtonChat");
  say("Well played");
  Pass(0.5);
  const Vector3 row = Seen("Message0000")->FindInChildren<Label>()->gameObject->transform.Position();
  // Converts the row's position to a screen pixel with the camera of its layer. The two touches
  // there form a tap on a message, which must not take the focus from the input.
  const Vector2 pixel(UiCamera::FindForLayer(Seen("Message0000")->layer)->WorldToScreen(row));
  for (const auto phase : {Touch::Phase::Began, Touch::Phase::Ended}) {
    Input::InjectTouch(0, phase, pixel);
    world.Step();
  }
  say("Another one?");
  Input::InjectText("Or later");
  // Clicking the button must leave the focus in the field too, or "Bye" would be lost.
  Click("ButtonSendChat");
  RunUntil([&] { return Rows().back() == "Or later"; });
  say("Bye");
  Photograph("chat-typing");
  EXPECT_TRUE(chat->IsChatOpen());
  Click("ButtonChat");
  EXPECT_FALSE(TextInput::Selected());

  chat->Destroy();
  Find<TopMainMenuCommand>()->Destroy();
  world.Step();
  GameModeChatCommand::Create(nullptr, ClientSession::Instance().activeRavorerGame)->Run();
  Pass(0.5);
  // A closed chat must not hold the focus, or it would swallow keys meant for the lobby. Opening
  // it gives the field the focus.
  EXPECT_FALSE(TextInput::Selected());
  Click("ButtonChat");
  say("Ready");
}

TEST_F(Chatting, BackKeyClosesTheChatAndUnlocksTheHud) {
  StartRound();
  chat = MPChatCommand::Create(nullptr);
  chat->Run();
  Find<MPChatPanel>()->ShowChatTip(true);
  Pass(1);
  Photograph("chat-on-course");

  Click("ButtonChat");
  EXPECT_TRUE(Find<HUDCommand>()->IsInputLocked());
  Pass(1);
  // Opening the chat removes the tip that was shown before.
  EXPECT_FALSE(Seen("mpChatParent"));
  Photograph("chat-on-course-open");
  PressBack();
  EXPECT_FALSE(chat->IsChatOpen());
  EXPECT_FALSE(Find<HUDCommand>()->IsInputLocked());

  // The chat closes when the player opens another screen.
  Click("ButtonChat");
  InviteRobin(alex);
  Hear();
  Click("ButtonOpenInvite");
  Await<InvitePanel>();
  Pass(0.5);
  EXPECT_FALSE(chat->IsChatOpen());
  EXPECT_FALSE(Seen("ButtonChat"));
  PressBack();
  // The menu opens only if the HUD is unlocked, so this also checks that the invitation screen
  // left no lock behind.
  Click("ButtonMenu");
  Await<InGameMenuCommand>();
}

TEST_F(Chatting, ChatAppearsWithTheHudAndRemindsOfUnreadMessages) {
  BeginChat();
  chat->Destroy();
  hud->Destroy();
  world.Step();
  Game().playerGameSessions.push_back(std::make_shared<PlayerGameSession>(std::make_shared<Player>()));
  StringTable::SetLanguageByCode("de");  // which has longer words
  chat = MPChatCommand::Create(nullptr);
  chat->Run();
  // The message arrives while there is no HUD. It must be counted even though the button appears
  // later.
  AlexSays("Hello");
  Pass(1);
  EXPECT_FALSE(Seen("ButtonChat"));
  PlaceHud();
  Pass(1);
  EXPECT_EQ(TextOf("unreadLabel"), "1");

  // Returns the world's origin as seen from the button, so the value falls as the button rises. If
  // it goes from 100 to -88, the button has moved up by 188.
  const auto heightOfButton = [&] { return Seen("ButtonChat")->transform.InverseTransformPoint({0, 0, 0}).y; };
  const float belowThree = heightOfButton();
  chat->PlaceForEndOfGame();
  Pass(0.5);
  EXPECT_NEAR(belowThree - heightOfButton(), 188, 1) << "the chat button should move to the corner of the scorecard";

  const auto reminders = std::make_shared<int>(0);
  Seen("notificationPlayTween")->Find<PlayTween>()->onFinished.Add(chat, [reminders] { ++*reminders; });
  // Moves the clock to the moment of the reminder instead of waiting. The counter must be 1, so
  // the animation may not have finished twice.
  Clock::Advance(5);
  Pass(1);
  EXPECT_EQ(*reminders, 1);

  // The two commands differ in case, which must not matter. Hiding the chat also keeps its
  // messages.
  CommandHook::Dispatch("Chat HIDE");
  Pass(1);
  EXPECT_FALSE(Seen("ButtonChat"));
  CommandHook::Dispatch("chat show");
  Click("ButtonChat");
  EXPECT_THAT(Rows(), ElementsAre("Hello"));
  Photograph("chat-beside-scorecard");
}

TEST_F(Chatting, ABeginnerGetsTheTipOnceOnAnOpponentsTurn) {
  BeginChat();
  PlayerLogic::CurrentPlayer()->level = 2;
  PlayerLogic::CurrentPlayer()->fteModuleProgress = 0;
  // Makes the player at the index active before raising the timer event, because the listeners
  // look up whose turn it is.
  const auto beginTurnOf = [&](int index) {
    Game().activePlayerGameSession = Game().playerGameSessions.at(index);
    GameLogic::OnMultiplayerTimerStart->Raise();
    Pass(1);
  };
  beginTurnOf(0);
  EXPECT_FALSE(Seen("mpChatParent"));
  beginTurnOf(1);
  EXPECT_TRUE(Seen("mpChatParent"));
  // Waits until the tip counts as shown. The second turn of the opponent must then leave it
  // hidden.
  RunUntil([] { return !FTELogic::ShowOpponentChat(); });
  TellOfSwing(SwingMeterParameters::Active);
  beginTurnOf(1);
  EXPECT_FALSE(Seen("mpChatParent"));
}

TEST_F(Chatting, VenueChatIsHiddenWhileThePlayerAims) {
  StartRound();
  const auto panel = CreateVelmoraChatPanel();
  panel->AddSystemMessage("Welcome", "");
  for (const bool isAiming : {true, false}) {
    // Raises the aim panel's press event directly: true begins aiming and false ends it. The rows
    // and the input must follow both changes.
    RenderObjectController::Instance()->aimPanel->onPressed.Raise(isAiming);
    Pass(0.5);
    EXPECT_EQ(Seen("Message0000") == nullptr, isAiming);
    EXPECT_EQ(panel->chatInput->IsEnabled(), !isAiming);
  }
  Photograph("chat-venue-on-course");
}

TEST_F(Chatting, DisabledOrBlockedChatShowsAndSendsNoMessages) {
  BeginChat();
  Click("ButtonChat");
  AlexSays("Hello");
  // What Alex writes from here until the next toggle stays out of this panel, even after the chat
  // is enabled again.
  Click("ButtonToggleChat");
  AlexSays("Anybody there?");
  Type("ChatInput", "No");
  TextInput* input = Find<MPChatPanel>()->chatInput;
  // Submitting directly gets around the send button, so this checks that the text itself is
  // refused while the chat is off.
  input->onSubmit.Raise(input);
  Click("ButtonToggleChat");
  EXPECT_THAT(Rows(), ElementsAre("Hello", "Chat disabled", "Chat enabled"));
  EXPECT_EQ(CallsOf("SendGameChatMessage"), 2) << "only Alex's two messages should have been sent";

  Click("ButtonBlockChat");
  RunUntil([&] { return Seen("ButtonConfirm"); });
  chat->OnPanelInteraction();
  RunUntil([&] { return !Seen("ButtonConfirm"); });
  EXPECT_TRUE(chat->IsChatOpen()) << "only the confirmation should close, not the chat";

  Click("ButtonBlockChat");
  Click("ButtonConfirm");
  RunUntil([&] { return OptionsLogic::Options().chatBlocked.Get(); });
  Pass(1);
  // Blocking removes Alex's earlier line but keeps the notices.
  EXPECT_THAT(Rows(), ElementsAre("Chat disabled", "Chat enabled", "Player blocked"));
  EXPECT_FALSE(Find<MPChatPanel>()->toggleChatButton->IsEnabled());
  Photograph("chat-blocked");

  // As when the player switches the chat off and on in the options.
  chat->Destroy();
  world.Step();
  MPChatCommand::Create(nullptr)->Run();
  // The block is stored in the options, so a new chat must start with its switch disabled as well.
  EXPECT_FALSE(Find<MPChatPanel>()->toggleChatButton->IsEnabled());
}

TEST_F(Chatting, RematchOffersAndLeavingPlayersAppearInTheChat) {
  BeginChat();
  const auto expiries = std::make_shared<int>(0);
  MPChatPanel::OnRematchExpire->Add(chat, [expiries] { ++*expiries; });
  Game().isComplete = true;
  // Alex has to start the room's game before he can offer a rematch in it. The offer reaches both
  // players as an invitation marked as a rematch.
  alex.Game(kGenericRouter, "Start", "");
  alex.Game(kGameServer, "Rematch", R"("GameId":")" + roomGameId + "\"");
  Hear();
  EXPECT_EQ(TextOf("unreadLabel"), "1");
  EXPECT_TRUE(InvitationManager::GetRematchInvitation());
  EXPECT_THAT(HeardBy<InvitationEvent>(alex).value().name, HasSubstr("IsRematch=1"));

  Click("ButtonChat");
  Click("ButtonToggleChat");
  const std::string leave =
      R"("ActorNr":"0","Channel":"#5","IsDiff":"1","Properties_String_ChatSession":"Exited","RaiseEvent":"1","Type":"2")";
  // The same property is set twice, but the chat may report it once. Quitting below is a separate
  // event and adds a second notice.
  for (int time = 0; time < 2; ++time) alex.Game(kGenericRouter, "SetProperty", leave);
  Hear();
  EXPECT_THAT(Rows(), ElementsAre(testing::MatchesRegex("Rematch. [0-9]:[0-9][0-9]"), "Chat disabled",
                                  "This player has left."));
  Photograph("chat-rematch");
  Quit(alex);
  Hear();
  // The clock passes the end of the offer. The notice replaces the countdown in its own row, and
  // the expiry is raised once.
  Clock::Advance(130);
  Pass(1);
  EXPECT_THAT(Rows(), ElementsAre("The rematch offer has run out.", "Chat disabled", "This player has left.",
                                  "This player has left."));
  EXPECT_EQ(*expiries, 1);
}

TEST_F(Chatting, FloodOfMessagesIsLimitedAndShownAsPlainText) {
  BeginChat();
  Click("ButtonChat");
  // Switching off and on leaves two notices, which take rows 0 and 1 in the checks below.
  Click("ButtonToggleChat");
  Click("ButtonToggleChat");
  PublicMessageEvent event;
  event.sender = "Alex";
  event.sourceActorNum = 2;
  const auto receive = [&](const std::string& text) {
    event.message = EscapeUrl(text);
    // Raises the event directly, so that 5000 lines need no requests to the server.
    RavorerRequestHandler::Instance().onEventReceived.Raise(event);
  };
  for (int line = 0; line < 5000; ++line) receive("Line " + std::to_string(line));
  receive(std::string(10000, 'W'));
  // This line holds markup, a line break and a broken UTF-8 sequence: the byte C3 must not be
  // followed by a bracket. It should show U+FFFD in place of that byte.
  receive("[FF0000]red\nRobin: \xC3(");
  Pass(0.5);

  const auto rows = Rows();
  ASSERT_EQ(rows.size(), 52U) << "50 messages should remain besides the two notices of the switch";
  EXPECT_EQ(rows[2], "Line 4952");
  EXPECT_LT(rows[50].size(), 220U);
  EXPECT_EQ(rows[51], "[FF0000]red Robin: \uFFFD(");
  EXPECT_FALSE(Seen("Message0052")) << "messages beyond the limit should not get a row";
  EXPECT_TRUE(Find<MPChatPanel>()->gameObject->FindInChildren<ScrollView>()->IsInView(Seen("Message0051")));
  Photograph("chat-flood");
  receive("One more");
  Pass(0.5);
  EXPECT_EQ(Rows().at(2), "Line 4953");

  // New lines don't move the view of a player who has scrolled up. The player's own line scrolls to the end.
  auto* lines = Find<MPChatPanel>()->gameObject->FindInChildren<ScrollView>();
  // Scrolls to the middle, so the view is no longer at the end. The three new lines then push out
  // three old ones without moving row 30.
  lines->SetDragAmount(0, 0.5F);
  Pass(0.5);
  const auto heightOfLine = [&] { return Seen("Message0030")->transform.Position().y; };
  const float height = heightOfLine();
  for (int line = 0; line < 3; ++line) receive("New " + std::to_string(line));
  Pass(0.5);
  EXPECT_EQ(Rows().at(2), "Line 4956");
  EXPECT_NEAR(heightOfLine(), height, 0.01F);
  RobinSays("I'm here");
  RunUntil([&] { return Rows().back() == "I'm here"; });
  Pass(0.5);
  EXPECT_TRUE(lines->IsAtEnd());
}

TEST_F(Chatting, VenueChatStaysOpenAndColoursNames) {
  const auto room = std::make_shared<VelmoraGameSession>();
  // The numbers choose the colour of each player's name.
  room->colorData = {{robinId, 0}, {alexId, 1}};
  BeginChat(room);
  // Alex imitates the markup and name of Robin's own lines. The row must show this as plain text
  // after his real name.
  AlexSays("[2CABDB]Robin: I give up");
  RobinSays("No");
  RunUntil([&] { return Rows().size() == 2; });
  chat->OnPanelInteraction();
  EXPECT_TRUE(chat->IsChatOpen());
  EXPECT_FALSE(MPChatCommand::CoversCourse());
  EXPECT_THAT(Rows(), ElementsAre("Alex: [2CABDB]Robin: I give up", "Robin: No"));

  const auto& glyphs = Seen("Message0000")->FindInChildren<Label>()->Shown().Glyphs();
  // The first glyph belongs to the name and has the colour of its player. The last one belongs to
  // the message and stays white, so the markup had no effect.
  EXPECT_EQ(glyphs.front().color, Color::FromRgb(0xE4483C));
  EXPECT_EQ(glyphs.back().color, colors::White);
  EXPECT_THAT(Seen("Message0001")->FindInChildren<Label>()->Text(), StartsWith("[2CABDB]Robin"));
  EXPECT_FALSE(Seen("ButtonBlockChat"));
  // In a venue, the block button appears only after this call. The end of the test needs it.
  chat->AllowBlocking();
  // The rows disappear while the swing meter is active and return when the downswing starts.
  TellOfSwing(SwingMeterParameters::Active);
  EXPECT_FALSE(Seen("Message0000"));
  TellOfSwing(SwingMeterParameters::StartDownSwing);
  EXPECT_TRUE(Seen("Message0000"));
  Photograph("chat-venue");

  // In a venue, each new line scrolls to the end, because no counter shows unread lines.
  for (int line = 0; line < 20; ++line) AlexSays("Line " + std::to_string(line));
  auto* lines = Find<MPChatPanel>()->gameObject->FindInChildren<ScrollView>();
  Pass(0.5);
  // Moves the view away from the end, so that the system message has something to scroll back
  // from.
  lines->Turn(1);
  Pass(0.5);
  EXPECT_FALSE(lines->IsAtEnd());
  chat->AddVelMoraSystemMessage("30 seconds left");
  Pass(0.5);
  EXPECT_TRUE(lines->IsAtEnd());

  // A finished bay game stays the active game until the next one begins, so the lobby's chat must work with it.
  room->state = VelmoraGameSession::GameState::Destroyed;
  AlexSays("Back to the course");
  Pass(0.5);
  EXPECT_EQ(Rows().back(), "Back to the course");
  room->state = VelmoraGameSession::GameState::None;

  Click("ButtonBlockChat");
  Click("ButtonConfirm");
  RunUntil([&] { return OptionsLogic::Options().chatBlocked.Get(); });
  Pass(1);
  // Alex's lines are gone, while Robin's line and the system message remain.
  EXPECT_THAT(Rows(), ElementsAre("Robin: No", "30 seconds left", "Player blocked"));
}

TEST_F(Chatting, UnreadLobbyMessagesCarryOverToTheMatch) {
  JoinAlex();
  Find<TopMainMenuCommand>()->Destroy();
  const auto lobby = GameModeChatCommand::Create(nullptr, ClientSession::Instance().activeRavorerGame);
  lobby->Run();
  Click("ButtonChat");
  AlexSays("Hello");
  lobby->Suspend();
  // Arrives while the lobby is suspended, so it is unread until Resume shows the open chat again.
  // It therefore doesn't count below.
  AlexSays("Hello?");
  lobby->Resume();  // The line shows now.
  Click("ButtonChat");
  AlexSays("Loser pays dinner");
  EXPECT_EQ(TextOf("unreadLabel"), "1");
  lobby->Destroy();
  world.Step();
  PlaceHud();

  const auto beginMatch = [&] {  // also when a player returns to the match
    // There is no match chat yet in the first round.
    if (chat) chat->Destroy();
    world.Step();
    chat = MPChatCommand::Create(nullptr);
    chat->Run();
    Pass(0.5);
  };
  for (int time = 0; time < 2; ++time) {
    beginMatch();
    // The count must survive a restart of the match chat, because the line hasn't been read yet.
    EXPECT_EQ(TextOf("unreadLabel"), "1");
  }
  Click("ButtonChat");
  EXPECT_THAT(Rows(), ElementsAre("Loser pays dinner"));
  beginMatch();
  EXPECT_FALSE(Seen("unreadLabel"));
  // A new chat takes over unread lines only, so it starts empty after the line was read.
  EXPECT_THAT(Rows(), testing::IsEmpty());
}

TEST_F(Chatting, MessagesAreSentInOrderAndReturnToTheInputOnFailure) {
  BeginChat();
  Click("ButtonChat");
  server.Fault("operation=SendGameChatMessage&kind=delay&value=300");
  RobinSays("Nice shot");
  EXPECT_EQ(Find<MPChatPanel>()->chatInput->Value(), "");
  // Sent while the first message is still delayed. It must wait for that reply, or the two could
  // change places.
  RobinSays("Really");
  RunUntil([&] { return Rows().size() == 2; });
  EXPECT_THAT(Rows(), ElementsAre("Nice shot", "Really"));

  // The reply arrives in a new panel, as when the player has returned to the game.
  server.Fault("operation=SendGameChatMessage&kind=hold");
  RobinSays("Good");
  RobinSays("game");
  chat->Destroy();
  world.Step();
  chat = MPChatCommand::Create(nullptr);
  chat->Run();
  Click("ButtonChat");
  Type("ChatInput", "to all");
  // Set before the release, so the fault hits the next request in the queue: "Good" succeeds and
  // "game" fails.
  server.Fault("operation=SendGameChatMessage&kind=errorCode&value=1");
  server.Post(server.Http() + "/control/release", "");
  CloseDialog();
  const auto typed = [&] { return Find<MPChatPanel>()->chatInput->Value(); };
  Pass(0.5);
  EXPECT_EQ(typed(), "to all") << "a failed message should not replace newer text";
  EXPECT_THAT(Rows(), ElementsAre("Good"));
  Click("ChatInput");
  Click("ButtonSendChat");
  // The failed "game" is still waiting to return when "to all" has left the input. This new text
  // must keep it waiting until two backspaces have emptied the field.
  Input::InjectText("Or");
  Pass(3);
  EXPECT_EQ(typed(), "Or") << "a failed message should return only to an empty input";
  PressKey(KeyCode::Backspace);
  PressKey(KeyCode::Backspace);
  RunUntil([&] { return typed() == "game"; });
  EXPECT_THAT(Rows(), ElementsAre("Good", "to all"));

  server.Fault("operation=SendGameChatMessage&kind=hold");
  Click("ButtonSendChat");
  // Ends the chat while a message is under way. Its late reply must not put a line into the
  // cleared list.
  ChatLogic::EndChat();  // as when leaving the room
  server.Post(server.Http() + "/control/release", "");
  Pass(1);
  EXPECT_TRUE(ClientSession::Instance().chatMessages.empty());
}

TEST_F(Chatting, BlockingInTheLobbySilencesOnlyThatPlayer) {
  JoinAlex();
  Find<TopMainMenuCommand>()->Destroy();
  GameModeChatCommand::Create(nullptr, ClientSession::Instance().activeRavorerGame)->Run();
  Click("ButtonChat");
  AlexSays("You are slow");
  // The lobby lists its players, so one is chosen between the block button and the confirmation.
  for (const char* button : {"ButtonBlockChat", "Player0000", "ButtonConfirm"}) Click(button);
  RunUntil([&] { return Rows().empty(); });
  AlexSays("Very slow");
  // Robin can still write and see his own line, so the block didn't switch off the whole chat.
  RobinSays("Ready");
  RunUntil([&] { return !Rows().empty(); });
  EXPECT_THAT(Rows(), ElementsAre("Ready"));
}

TEST_F(Chatting, MessagesHiddenByTheLobbySwitchAppearInTheMatch) {
  JoinAlex();
  Find<TopMainMenuCommand>()->Destroy();
  const auto lobby = GameModeChatCommand::Create(nullptr, ClientSession::Instance().activeRavorerGame);
  lobby->Run();
  AlexSays("Ready?");
  EXPECT_EQ(TextOf("unreadLabel"), "1");
  Click("ButtonChat");
  EXPECT_FALSE(Seen("unreadLabel"));
  RobinSays("Yes");
  RunUntil([&] { return Rows().size() == 2; });
  Click("ButtonToggleChat");
  // The lobby's switch must leave the setting for the match alone. That is why the line hidden
  // here can appear there.
  EXPECT_TRUE(OptionsLogic::Options().chatInGameEnabled.Get());
  AlexSays("Let's go");
  Click("ButtonToggleChat");

  PublicMessageEvent stranger;
  // No player in the room has this number, so the event must add no row.
  stranger.sourceActorNum = 9;
  RavorerRequestHandler::Instance().onEventReceived.Raise(stranger);
  lobby->Suspend();
  EXPECT_FALSE(Seen("ChatInput"));
  lobby->Resume();
  Pass(0.5);
  EXPECT_THAT(Rows(), ElementsAre("Ready?", "Yes", "Chat disabled", "Chat enabled"));
  Photograph("chat-lobby");

  lobby->Destroy();
  ClientSession::Instance().chatMessages.pop_back();
  world.Step();
  PlaceHud();
  MPChatCommand::Create(nullptr)->Run();
  Click("ButtonChat");
  // "Ready?" and "Yes" were seen in the lobby and don't appear again. "Let's go" was hidden there
  // and so is still unread.
  EXPECT_THAT(Rows(), ElementsAre("Let's go"));
}
}  // namespace
