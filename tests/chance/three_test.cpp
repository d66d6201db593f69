/*
 * Plays a match between a full game client and two scripted opponents on a local server, and
 * checks that they agree on turn, strokes, totals and forfeits. The test body alternates Frame,
 * which steps the client and lets the opponents act, with PlayOn, which acts for Robin. The
 * opponents learn the standing from polled events and from replies to their own strokes, and
 * ExpectAgreement compares it with the client's session before a stroke. The choices are drawn
 * from one seeded generator, so adding, removing or reordering a draw changes what a seed plays.
 * At the end, an opponent who stayed serves as witness for the result.
 */
#include "chance/Fingers.h"
#include "chance/Seeds.h"
#include "chance/Trail.h"
#include "chance/Weather.h"
#include "engine/data/Random.h"
#include "engine/device/Application.h"
#include "engine/ui/touch/UiInput.h"
#include "engine/web/WebTransfer.h"
#include "localserver/Stroke.h"
#include "menu/ShowPopupMessagesCommand.h"
#include "menu/TopHomeMenuPanel.h"
#include "multiplayer/end/GameModeWinnerPanel.h"
#include "multiplayer/end/MPEndGameResult.h"
#include "multiplayer/end/MPWinnerPanel.h"
#include "multiplayer/game/LiveMatchTest.h"
#include "multiplayer/game/PlayMpGameCommand.h"
#include "multiplayer/game/PlayMpShotCommand.h"
#include "multiplayer/game/PlayRemoteShotCommand.h"
#include "net/LostLine.h"
#include "net/api/game/GameSetupRequest.h"
#include "net/api/multiplayer/GetSavedMpGameRequest.h"
#include "net/api/multiplayer/SetSkinValuePerHoleRequest.h"
#include "net/api/session/GetEventsRequest.h"
#include "net/api/social/GetInvitationsRequest.h"
#include "net/events/GameEndEvents.h"
#include "net/events/GameEvents.h"
#include "net/transport/ClientSession.h"
#include "net/transport/game/RavorerLogic.h"
#include "play/shot/PlayLocalShotCommand.h"
#include "play/shot/ShotParameters.h"
#include "social/chat/MPChatPanel.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/Player.h"
#include "state/player/PlayerLogic.h"
#include "ui/dialogs/ConfirmPanel.h"

// A match of three. Robin's connection loses one reply in ten and delays the others by up to three seconds. Players who
// have holed out may stop responding for a while, and the others play on. Some players chat. In stormy weather, which
// half of the seeds draw, Robin leaves the game for minutes, and may find no connection on return. Sometimes the client
// has ended meanwhile: then the match is interrupted until all players are back.
//
//   SEEDS=1-200 WEATHER=storm ./test 'OnARoughLine/ThreeClients.*'

namespace {

// An opponent with a reliable connection, who plays slowly and follows the server's events.
struct Fellow {
  explicit Fellow(const LocalServer& server) : client(server) {}

  RawClient client;
  std::string userId, stateId;
  int actor = 0;
  // The last update taken, from an event or from the reply to an own stroke. FirstTurnEvent and a
  // resumed match overwrite just its next actor.
  GameSessionUpdateData standing;
  int hole = 0;
  bool isInterrupted = false;
  bool hasLoaded = false, mayShoot = false, hasLeft = false, isNearCup = false, hasHoledOut = false;
  int silence = 0;             // frames
  std::optional<Vector3> lie;  // none on the tee
  std::optional<GameEndEvent> end;
  std::vector<std::string> gone, late;                // ids of players who are out of the match, or were too slow
  std::map<std::pair<std::string, int>, int> scores;  // by player and hole
  std::map<std::string, int> skins;                   // won so far, by player

  // Makes an update the current standing. The scores are filed under the old hole index before it
  // advances, because an update that completes a hole still carries that hole's strokes.
  void Take(const GameSessionUpdateData& update) {
    standing = update;
    for (const HoleScore& score : update.holeScores) scores[{score.userId, hole}] = score.holeScore;
    for (const TotalScore& total : update.totalScores) skins[total.userId] = total.totalSkinsWon;
    // The index stays on the last hole when the match is complete: with two holes it goes from 0
    // to 1 and remains 1.
    hole += update.isHoleComplete && !update.isGameComplete;
    // The update ends the turn, so the player must report loading again and wait for a new start
    // event before the next stroke.
    hasLoaded = mayShoot = false;
    hasHoledOut &= !update.isHoleComplete;
    // The next hole starts from the tee, which an empty lie stands for.
    if (update.isHoleComplete) lie.reset();
  }
  // Sends a client's requests after an interruption, up to the wait for the other players.
  void ComeBack() {
    // The saved game supplies the name to wait under, and the invitations then supply the room to
    // activate. If either is lacking, isInterrupted stays true and LetAct tries again in a later
    // frame.
    const std::string saved = client.Game(kGameServer, "GetSavedMpGame", "").body;
    const auto game = ParseXml<SavedGameResponse<SavedMultiplayerGame>>(saved).game;
    if (!game || !game->isResumable) return;
    client.Game(kGenericRouter, "Quit", R"("Data_String_Reason":"","Filter":"1")");
    client.Game(kGameServer, "WaitForOpponent", R"("IsResumeScreen":"0","Name":")" + game->gameName + '"');
    const std::string invitations = client.Game(kGenericRouter, "GetInv", R"("Values":"")").body;
    const auto rooms = ParseXml<GetInvitationsResponse>(invitations).actorSessions;
    if (rooms.empty()) return;
    client.actorSession = rooms.front().id;
    client.Game(kGenericRouter, "Activate", R"("Values":"")");
    isInterrupted = false;
  }
  // Without a state id, the next ShotLoadComplete is sent without GameStateId, until a
  // GameStateTransitEvent brings a new one.
  void GoOn(const ResumeGameData& game) {
    standing.nextUserActorNum = game.nextUserActorNum;
    hasLoaded = mayShoot = false;
    stateId.clear();
  }
  // Polls the server once and applies the events in the order received. The order matters: a state
  // transition clears hasLoaded, so a start event after it in the same reply doesn't permit a
  // stroke.
  void Hear() {
    const RawReply reply = client.Game(kGenericRouter, "GetEvents", "");
    for (const auto& event : ParseXml<GetEventsResponse>(reply.body).events) {
      // Before the first stroke there is no update to tell whose turn it is, so this event fills
      // in the actor.
      if (const auto* first = event->As<FirstTurnEvent>()) standing.nextUserActorNum = first->actorNum;
      if (const auto* hit = event->As<ShotHitBallEvent>()) Take(hit->data);
      if (const auto* gimme = event->As<ShotGimmeEvent>()) Take(gimme->data);
      if (const auto* ball = event->As<PickUpBallEvent>()) Take(*ball);
      if (const auto* timeout = event->As<HitBallTimeoutEvent>()) {
        // A player with tries left is merely late and stays in the match; one without is out of
        // it.
        Take(*timeout);
        (timeout->remainingTries > 0 ? late : gone).push_back(timeout->userId);
      }
      if (const auto* timeout = event->As<ShotLoadTimeoutEvent>()) {
        Take(*timeout);
        gone.insert(gone.end(), timeout->userIds.begin(), timeout->userIds.end());
      }
      if (const auto* leaver = event->As<PlayerOutOfGameEvent>()) {
        Take(*leaver);
        gone.push_back(leaver->userId);
      }
      if (const auto* state = event->As<GameStateTransitEvent>()) {
        stateId = ToText(state->stateId);
        hasLoaded = mayShoot = false;  // a report for the previous state doesn't count
      }
      if (event->As<ResumableGameEvent>()) isInterrupted = true;
      if (const auto* resume = event->As<MultiplayerResumeEvent>()) GoOn(resume->data);
      // The start counts only if this player has reported loading the current state; otherwise he
      // would strike in a turn he hasn't loaded.
      if (event->As<ShotStartEvent>()) mayShoot = hasLoaded;
      if (const auto* last = event->As<GameEndEvent>()) end = *last;
    }
  }
};

struct ThreeClients : LiveMatchTest, testing::WithParamInterface<unsigned> {
  // Must be declared before weather, whose initializer already draws from it.
  std::mt19937 chance{GetParam()};
  Fellow fellows[2]{Fellow(server), Fellow(server)};
  const Weather weather = WeatherOf(Below(2));
  // Counts the comparisons that ExpectAgreement really made, so that the test can tell agreement
  // from never having compared.
  int agreements = 0, swings = 0;
  int silenceOfRobin = 0, framesWithoutLine = 0;
  bool wasRobinAway = false, hasRobinRestarted = false;
  int waitForRobin = 0;  // seconds that the others may have waited in all
  std::optional<LostLine> lostLine;
  std::string gameId, robin, leaver;  // ids
  std::optional<Vector3> tee;
  std::vector<std::string> said;  // the opponents' chat messages

  ThreeClients() {
    Trail::Begin(GetParam(), weather.name);
    FollowClient();
  }

  // Derives the client's own random seed from the test's generator and copies its breadcrumbs to
  // the trail. StartAgain calls this again for the new client.
  void FollowClient() {
    Random::Seed(chance());
    OnLogLine().Add(world.Root(), [](const LogLine& line) {
      if (line.category == "breadcrumb") Trail::AddCrumb(line.text);
    });
  }

  // Returns 0 to end - 1; end must be positive. The sequence of mt19937 is fixed by the C++
  // standard, and a plain remainder keeps the result the same with each standard library, which
  // its distributions wouldn't.
  int Below(int end) { return int(chance() % unsigned(end)); }
  bool Percent(int share) { return Below(100) < share; }

  void MakeLineRough() {
    WebTransfer::SetLine([this](const std::string& url) {
      const bool isOfGame = url.find("/gameserver/") != url.npos || url.find("/router/") != url.npos;
      // The delay is one of 30 steps from 0 to 2.9 seconds. Braces evaluate their initializers
      // from left to right, so the delay is drawn before the loss. Requests to other addresses
      // draw nothing.
      return isOfGame ? WebTransfer::Trip{.delay = Below(30) * 0.1, .isLost = Percent(10)} : WebTransfer::Trip{};
    });
  }

  // Robin opens the room, and the opponents enter one after the other. The client then gets the
  // room as the last one to enter saw it, with the actors present by then.
  void StartMatchOfThree(GameType type) {
    const auto setup = New<GameSetupRequest>();
    setup->courseId = "LARK";
    setup->holes = "hole_2";
    setup->hole = 1;
    setup->gameType = type;
    const std::string name = OpenRoom(*setup);
    std::shared_ptr<RavorerGame> room;
    for (auto& [fellow, user, password] :
         {std::tuple(&fellows[0], "Casey", "first9"), {&fellows[1], "Alex", "larkclub5"}}) {
      fellow->client.SignIn(user, password);
      room = EnterRoom(fellow->client, name);
      // The player who has just entered is the last actor in the room.
      fellow->userId = room->actors.back()->userId;
      fellow->actor = room->actors.back()->actorNum;
    }
    ClientSession::Instance().activeRavorerGame = room;
    // The stake must be proposed and accepted by both opponents before the match begins.
    if (type == GameType::Skins) PutCreditsAtStake();
    Begin(setup);
  }

  void PutCreditsAtStake() {
    Send(New<SetSkinValuePerHoleRequest>("g", 50));
    for (Fellow& fellow : fellows) {
      const RawReply reply =
          fellow.client.Game(kGameServer, "AcceptSkinsChallenge", R"("CreditsNeededToPlay":"100","GameId":"g")");
      EXPECT_EQ(AttributeOf(reply, "ERR"), "0") << reply.body;
    }
  }

  // Reads Robin's profile once through a separate connection, then gives the client up to 600
  // frames to show the same credits and coins. The server's figures are the reference.
  void ExpectServersBalance() {
    RawClient robin{server};
    robin.SignIn("Robin", "green18");
    const RawReply profile =
        robin.Game(kGameServer, "GetProfile",
                   R"("UserId":"Robin","FlashVersion":"1","IncludeMultiPlayerResults":"1","SwingDeviceType":"0")");
    const auto isSame = [&] {
      const Player& player = *PlayerLogic::CurrentPlayer();
      return ToText(player.credits) == AttributeOf(profile, "Credits") &&
             ToText(player.coins) == AttributeOf(profile, "Coins");
    };
    for (int frames = 0; frames < 600 && !isSame(); ++frames) Frame();
    EXPECT_TRUE(isSame()) << "credits are " << AttributeOf(profile, "Credits") << ", not "
                          << PlayerLogic::CurrentPlayer()->credits;
  }

  // Robin may be late or out only if the others may have waited for more than 60 seconds in all.
  // For example, an absence of 60 seconds plus 100 frames without a network gives 60 + 10 = 70,
  // which excuses Robin; 60 alone doesn't. Otherwise only the leaver is excused, and with no
  // leaver the empty id excuses nobody.
  void ExpectOnlyAbsentPlayersAreOut(const Fellow& witness) {
    constexpr int shortestLimit = 60;  // seconds; the server waits 90 seconds until a player has loaded the turn
    const std::string absent = wasRobinAway && waitForRobin > shortestLimit ? robin : leaver;
    for (const std::string& userId : witness.late) EXPECT_EQ(userId, absent) << "had enough time for the stroke";
    for (const std::string& userId : witness.gone) {
      EXPECT_TRUE(userId == leaver || userId == absent) << userId << " should still be in the match";
    }
  }

  // Compares the client's result rows with its own session and with what the witness recorded. The
  // row of a player who left is skipped, and skins are compared only if no opponent has left.
  void ExpectSameResult(Fellow& witness) {
    const auto& results = ClientSession::Instance().multiplayerGameResults->gameEndResult.results;
    // A client that restarts after the match has ended doesn't load the results.
    if (!hasRobinRestarted) EXPECT_FALSE(results.empty()) << "the client has left the match before its end";
    for (const auto& row : results) {
      if (row.userId == leaver) continue;
      const PlayerGameSession& session = GameLogic::PlayerGameSessionForPlayer(row.userId);
      EXPECT_EQ(row.score, ToText(session.totalScore)) << row.userId;
      // A player for whom the witness has no total counts as having won 0, as the map's index
      // operator inserts a zero.
      if (leaver.empty() && row.skinsWon) EXPECT_EQ(*row.skinsWon, witness.skins[row.userId]) << row.userId;
      for (std::size_t hole = 0; hole < session.holeSessions.size(); ++hole) {
        const auto score = witness.scores.find({row.userId, int(hole)});
        // The witness may have no score for a hole, for example one that wasn't played.
        if (score == witness.scores.end()) continue;
        EXPECT_EQ(session.holeSessions[hole].score, score->second) << row.userId << " on hole " << hole;
      }
    }
  }

  // Robin hasn't opened the chat, so its badge counts all messages.
  void ExpectLinesCanBeRead() {
    const auto* chat = Find<MPChatPanel>();
    if (!chat) return;  // the match is over, and the client is back home
    // The count is read again in each pass, since an opponent may still chat during Frame.
    for (int frames = 0; frames < 600 && chat->UnreadMessageCount() < int(said.size()); ++frames) Frame();
    EXPECT_GE(chat->UnreadMessageCount(), int(said.size()));
  }

  // The text in more is appended behind the game id, so it must start with a comma. The trail
  // shows the last two characters of the user id, which therefore needs at least two.
  std::string Call(Fellow& fellow, const std::string& operation, const std::string& more = {}) {
    Trail::AddPress("(" + fellow.userId.substr(fellow.userId.size() - 2) + ": " + operation + ")");
    return fellow.client.Game(kGameServer, operation, "\"GameId\":\"" + gameId + '"' + more).body;
  }

  // The others don't wait forever for a player who has holed out.
  bool IsRobinBehind() {
    const GameSession& game = Game();
    const auto* own = Find<PlayLocalShotCommand>();
    const auto* others = Find<PlayRemoteShotCommand>();
    const auto next = RavorerLogic::FindActorByNum(*ClientSession::Instance().activeRavorerGame, game.nextUserActorNum);
    // While the client still shows a message, holds unread events, resolves a stroke or has a
    // different active player than the room's next actor, its scores may lag behind the server's,
    // and a comparison would fail without cause.
    const bool isHandlingEvent = Find<ShowPopupMessagesCommand>();  // as when somebody has left
    return isHandlingEvent || !game.inbox.empty() || (own && own->isResolving) || (others && others->IsResolving()) ||
           (next && next->userId != game.ActivePlayer()->userId);
  }

  // Unless Robin is behind, all players have loaded this turn and must agree.
  void ExpectAgreement(const Fellow& fellow) {
    // Robin has left, took too long to load, or is returning to the match.
    if (!ClientSession::Instance().activeRavorerGame || !GameLogic::HasGameSession()) return;
    if (IsRobinBehind()) return;
    const GameSession& game = Game();
    // The standings are comparable only within the same server state; one side may have heard of a
    // transition before the other.
    if (!game.currentStateId || ToText(*game.currentStateId) != fellow.stateId) return;  // somebody has left just now
    ++agreements;
    EXPECT_EQ(game.currentHoleIndex, fellow.hole);
    const auto next =
        RavorerLogic::FindActorByNum(*ClientSession::Instance().activeRavorerGame, fellow.standing.nextUserActorNum);
    EXPECT_TRUE(next && next->userId == game.ActivePlayer()->userId) << "all players should agree on whose turn it is";
    for (const HoleScore& score : fellow.standing.holeScores) {
      // After a completed hole the client is already on the next one, where nobody has struck. An
      // update with 4 strokes that completes the hole must therefore match 0 strokes in the
      // client, while the totals are compared as they are.
      const int strokes = fellow.standing.isHoleComplete ? 0 : score.holeScore;
      EXPECT_EQ(game.CurrentHoleOf(GameLogic::PlayerGameSessionForPlayer(score.userId)).score, strokes) << score.userId;
    }
    for (const TotalScore& score : fellow.standing.totalScores) {
      EXPECT_EQ(GameLogic::PlayerGameSessionForPlayer(score.userId).totalScore, score.totalScore) << score.userId;
    }
    for (const auto& session : game.playerGameSessions) {
      // Checked in both directions: a player who is out must be forfeited, and one who is still
      // playing must not be.
      const bool isGone = std::ranges::count(fellow.gone, session->player->userId) > 0;
      EXPECT_EQ(session->isForfeited, isGone) << session->player->username;
    }
  }

  // Plays one turn for an opponent, either by taking a gimme or by striking. It needs a known tee,
  // which LetAct checks, because a player without a lie strikes from there.
  void Strike(Fellow& fellow) {
    ExpectAgreement(fellow);
    if (HasFailure()) return;
    if (fellow.isNearCup && Percent(50)) {
      // Holes count from 0 here but from 1 in the request, so hole 0 is sent as "1".
      const auto reply = ParseXml<BaseDataResponse<GimmeData>>(
          Call(fellow, "TakeGimme", ",\"HoleNumber\":\"" + ToText(fellow.hole + 1) + '"'));
      if (reply.errorCode == 0) TakeOwn(fellow, reply.data);
      // Cleared even if the gimme was refused, so that the next attempt is a stroke rather than
      // another gimme.
      fellow.isNearCup = false;
      return;
    }
    // Two short balls never follow each other: after one, this is false whatever is drawn. From
    // elsewhere, about 50% of the strokes end two feet from the cup, 30% in it and 20% at 90 feet.
    fellow.isNearCup = Percent(50) && !fellow.isNearCup;
    server.OrderShot(fellow.isNearCup ? "feet=2" : Percent(60) ? "end=cup" : "feet=90");
    const Vector3 lie = fellow.lie ? *fellow.lie : *tee;
    const Point from{lie.x, lie.y, lie.z};
    Trail::AddPress("(" + fellow.userId.substr(fellow.userId.size() - 2) + " strikes)");
    const RawReply raw = fellow.client.Game(kGameServer, "HitBallE",
                                            Stroke{from, {from.x + 100, from.y + 100, from.z}}.Parameters(gameId));
    EXPECT_EQ(raw.status, 200) << "the server should accept a stroke from this position";
    if (HasFailure()) return;
    const auto reply = ParseXml<BaseDataResponse<LocalHitBallData>>(raw.body);
    // A refused stroke changes neither the lie nor the standing, so the player may strike again in
    // a later frame.
    if (reply.errorCode != 0) return;
    // Must precede TakeOwn, which resets the lie if this stroke completed the hole.
    fellow.lie = reply.data.endPosition;
    TakeOwn(fellow, reply.data);
  }
  static void TakeOwn(Fellow& fellow, const GameSessionUpdateData& update) {
    // Set before Take, which clears it again if the whole hole is complete. The flag remains only
    // while others are still playing the hole.
    fellow.hasHoledOut = update.isPlayerHoleComplete;
    fellow.Take(update);
  }

  // The others wait for at most ten seconds.
  void FallSilent(int& silence) {
    Trail::AddPress("(somebody falls silent)");
    // Between 20 and 319 frames.
    silence = 20 + Below(300);
    server.LetTimePass(11);
    // The server's time passes for everybody, so this counts towards Robin's wait even if an
    // opponent falls silent.
    waitForRobin += 11;
  }
  void StartAgain() {
    Trail::AddPress("(Robin's client starts again)");
    // Relaxes the final checks: a restarted client may lack the results, and its chat badge isn't
    // checked.
    hasRobinRestarted = true;
    lostLine.reset();
    KillClientAndStartAgain();
    // The new client needs its seed, breadcrumbs and rough line set up again.
    FollowClient();
    MakeLineRough();
  }
  // The others wait for Robin, but not for ever. On return the network may be gone.
  void LeaveAndReturn() {
    static constexpr int absences[] = {2, 5, 10, 30, 60, 100, 700};
    const int seconds = absences[Below(int(std::size(absences)))];
    Trail::AddPress("(Robin is away for " + std::to_string(seconds) + " seconds)");
    wasRobinAway = true;
    waitForRobin += seconds;
    Application::SetFocused(false);
    Application::SetPaused(true);
    // Five passes make one second, so an absence of 100 seconds takes 500 passes with 100 sleeps.
    // The client's world isn't stepped meanwhile, but the opponents go on acting.
    for (int frame = 0; frame < 5 * seconds; ++frame) {
      if (frame % 5 == 0) LetMachineSleep(1);
      for (Fellow& fellow : fellows) LetAct(fellow);
    }
    if (Percent(30)) StartAgain();
    if (Percent(50)) {
      framesWithoutLine = 5 + Below(200);
      // A frame lasts a tenth of a second, so 5 to 204 frames add 0 to 20 whole seconds.
      waitForRobin += framesWithoutLine / 10;
      Trail::AddPress("(the network is gone for " + std::to_string(framesWithoutLine) + " frames)");
      // The line must be gone before the client is resumed below, so that it wakes without a
      // network.
      lostLine.emplace();
    }
    Application::SetPaused(false);
    Application::SetFocused(true);
  }
  bool IsRobinOut(const Fellow& witness) const { return std::ranges::count(witness.gone, robin) > 0; }
  void Say(Fellow& fellow) {
    // The number is taken from the accepted messages, so a line refused during an interruption is
    // used again and said holds no duplicates.
    const std::string line = "Line" + std::to_string(said.size());
    const RawReply reply = fellow.client.Game(kGameServer, "SendGameChatMessage", "\"Message\":\"" + line + '"');
    if (AttributeOf(reply, "ERR") == "113") return;  // the match was interrupted just now
    EXPECT_EQ(AttributeOf(reply, "ERR"), "0") << reply.body;
    said.push_back(line);
  }

  void Leave(Fellow& fellow) {
    // At most one opponent leaves per match. The other one stays as the witness, and Robin still
    // has somebody to play against.
    if (!leaver.empty()) return;
    Trail::AddPress("(somebody leaves)");
    leaver = fellow.userId;
    fellow.hasLeft = true;
    fellow.client.Game(kGenericRouter, "Quit", R"("Data_String_Reason":"","Filter":"1")");
  }

  // One step of an opponent. Leaving the match or hearing its end stops him for good, and silence
  // suspends him, so that he doesn't even poll events. He hears before he acts, so a new state is
  // known before he reports loading or strikes.
  void LetAct(Fellow& fellow) {
    if (fellow.hasLeft || fellow.end) return;
    if (fellow.isInterrupted && Percent(5)) return fellow.ComeBack();
    if (fellow.silence > 0) return void(--fellow.silence);
    if (fellow.hasHoledOut && Percent(3)) return FallSilent(fellow.silence);
    if (Below(300) == 0) Say(fellow);
    if (Percent(30)) fellow.Hear();
    if (Below(1000) == 0) {
      Leave(fellow);
    } else if (!fellow.hasLoaded && Percent(10)) {
      Call(fellow, "ShotLoadComplete", fellow.stateId.empty() ? "" : ",\"GameStateId\":\"" + fellow.stateId + '"');
      fellow.hasLoaded = true;
    } else if (fellow.mayShoot && tee && fellow.standing.nextUserActorNum == fellow.actor && Percent(10)) {
      Strike(fellow);
    }
  }

  void Frame() {
    // While Robin is silent, the client gets no answers and its world stands still, and the
    // countdown of the lost line stops too. The opponents continue below.
    if (silenceOfRobin > 0) {
      --silenceOfRobin;
    } else {
      if (framesWithoutLine > 0 && --framesWithoutLine == 0) lostLine.reset();
      LetServerAnswer();
      world.Step(0.1);
    }
    Trail::AddFrame();
    // Recorded once, from the client's first shot; until then the opponents can't strike.
    if (!tee && Find<PlayMpShotCommand>()) tee = GameLogic::ActiveShot().startPos;
    for (Fellow& fellow : fellows) LetAct(fellow);
  }

  // True only while Robin has finished the hole and another player hasn't. Once the hole or the
  // match is complete, nobody is left to wait for, and silence would hold up the next turn.
  bool HasRobinHoledOut() const {
    if (!GameLogic::HasGameSession()) return false;
    const GameSession& game = Game();
    const auto own = GameLogic::LocalMultiplayerSession();
    return !game.isComplete && !game.ActiveHoleSession()->isComplete && game.CurrentHoleOf(*own).isComplete;
  }

  // Does at most one thing for Robin per frame, in order of precedence: leave, fall silent, swing,
  // or press a button.
  void PlayOn() {
    if (silenceOfRobin > 0) return;
    if (weather.name == "storm" && Below(300) == 0) return LeaveAndReturn();
    if (HasRobinHoledOut() && Percent(2)) return FallSilent(silenceOfRobin);
    if (IsMeterReady()) {
      for (const Fellow& fellow : fellows) {
        if (!fellow.hasLeft) ExpectAgreement(fellow);
      }
      // The server must know the outcome before the swing. The second draw happens only if the
      // first fails, which gives 40% in the cup, 30% at two feet and 30% at 60 feet.
      server.OrderShot(Percent(40) ? "end=cup" : Percent(50) ? "feet=2" : "feet=60");
      if (Percent(15)) Leave(fellows[Below(2)]);  // Robin's client doesn't know yet
      Trail::AddPress("swing");
      ++swings;
      // The strength lies between 0.2 and 0.99.
      Swing(0.2F + float(Below(80)) / 100);
      return;
    }
    static constexpr const char* ways[] = {"ButtonGimme",    "ButtonTryPutt", "Button_Continue",
                                           "continueButton", "Button2_2",     "Button1",
                                           "ButtonRetry",    "ButtonResume",  "ButtonClose"};
    for (const char* name : ways) {
      // A button in reach is pressed with a chance of 10%; if the draw fails, the next name gets
      // its own. Earlier names therefore have a slight precedence when several are shown.
      if (Press(Seen(name))) return;
    }
    if (const auto* question = Find<ConfirmPanel>()) Press(Seen("ButtonCancel", question->gameObject));
  }
  bool Press(GameObject* button) {
    // The draw comes second, so buttons out of reach use up no random number.
    if (!Fingers::IsInReach(button) || !Percent(10)) return false;
    Trail::AddPress(Fingers::PlaceOf(button));
    UiInput::Click(button);
    return true;
  }
};
}  // namespace

TEST_P(ThreeClients, PlayersAgreeOnTheScoresAfterEachTurn) {
  StartMatchOfThree(Percent(50) ? GameType::StrokePlay : GameType::Skins);
  Await<PlayMpGameCommand>();
  RunUntil([&] { return !Find<TopHomeMenuPanel>(); });
  gameId = Game().gameId;
  robin = ClientSession::Instance().userId;
  // Only now, so that neither opening the room nor loading the match suffers lost replies.
  MakeLineRough();
  const double latest = Clock::RealTime() + 3600;
  // Without a winner the client returns home at once.
  const auto isOver = [&] { return Find<GameModeWinnerPanel>() || Find<MPWinnerPanel>() || Find<TopHomeMenuPanel>(); };
  for (Frame(); !HasFailure() && !isOver(); Frame()) {
    PlayOn();
    // A recorded failure also ends the loop, through HasFailure in its condition.
    if (Clock::RealTime() > latest) ADD_FAILURE() << "the match should end within an hour";
    if (world.Errors() > expectedErrors) ADD_FAILURE() << "the client has logged an error";
  }
  // The flag serves as index: if the first opponent has left, it is 1 and picks the second, who
  // must have stayed, because Leave accepts one leaver.
  Fellow& witness = fellows[fellows[0].hasLeft];
  // Opponents poll in only some of the frames, so the witness may not have heard the end yet.
  for (int polls = 0; polls < 10 && !witness.end; ++polls) witness.Hear();
  ExpectOnlyAbsentPlayersAreOut(witness);
  // Guards against a run in which ExpectAgreement returned early each time and so proved nothing.
  if (!wasRobinAway && swings > 1) EXPECT_GT(agreements, 0);
  if (!IsRobinOut(witness)) ExpectSameResult(witness);
  if (!HasFailure() && !IsRobinOut(witness) && !hasRobinRestarted) ExpectLinesCanBeRead();
  if (!HasFailure()) ExpectServersBalance();
  // The trail and the screen are added only on failure, to show what led up to it.
  if (HasFailure()) ADD_FAILURE() << Trail::Text() << Fingers::Screen();
}
// The name of each case ends with its seed, so a failing seed can be run alone with a filter.
INSTANTIATE_TEST_SUITE_P(OnARoughLine, ThreeClients, testing::ValuesIn(Seeds({1, 2})),
                         testing::PrintToStringParamName());
