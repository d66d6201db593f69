/*
 * Seats extra players in Robin's round without any opponent on the server. Sit has to come first,
 * since it starts the round and creates the guests that Guest and Play work on; TearDown removes
 * them again.
 */
#pragma once
#include "play/hud/HudTest.h"
#include "play/world/HoleSession.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/Player.h"

// Robin's round, with other players whose scores are set by the test.
struct CompanyTest : HudTest {
  // A failed ASSERT returns only from this method, so callers wrap it in ASSERT_NO_FATAL_FAILURE.
  // Guests keep the order of `names` behind Robin.
  void Sit(const std::vector<std::string>& names, const std::string& holes = "front_9") {
    StartRound({.holes = holes});
    ASSERT_FALSE(HasFailure());
    Hud().onNotify.Raise(HUDCommand::Notification::Activated);  // pauses the play
    for (const std::string& name : names) {
      const auto session = std::make_shared<PlayerGameSession>(std::make_shared<Player>());
      session->player->userId = session->player->username = name;
      session->player->region = "NZL";
      session->player->tier = Tier::TourPro;
      session->player->level = 48;
      session->holeSessions.resize(Game().holeSessions.size());
      // Loops over a copy, because appending to the list during the loop would invalidate its
      // iterators.
      for (const auto tees = Game().teeCodes; const auto& tee : tees) {
        if (tee.userId != Robin().player->userId) continue;
        Game().teeCodes.push_back(tee);
        Game().teeCodes.back().userId = name;
      }
      Game().AddPlayerGameSession(session);
    }
  }
  void TearDown() override {
    if (GameLogic::HasGameSession()) {
      auto& players = Game().playerGameSessions;
      // Robin is the first entry, so shrinking to one drops just the guests.
      if (players.size() > 1) players.resize(1);
      Game().gameType = GameType::StrokePlay;
    }
    HudTest::TearDown();
  }

  static PlayerGameSession& Robin() { return *Game().playerGameSessions.front(); }
  static PlayerGameSession& Guest(std::size_t index = 0) { return *Game().playerGameSessions.at(index + 1); }
  // One number for each hole, in the order of play.
  static void Play(PlayerGameSession& session, const std::vector<int>& scores) {
    // There must be a hole session for each score. Totals are added to, not replaced: {4, 3, 5}
    // raises the total by 12.
    for (std::size_t hole = 0; hole < scores.size(); ++hole) {
      Game().holeSessions[hole]->isComplete = session.holeSessions[hole].isComplete = true;
      session.holeSessions[hole].score = scores[hole];
      session.totalScore += scores[hole];
    }
  }
};
