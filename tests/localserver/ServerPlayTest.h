#pragma once
#include <gtest/gtest.h>
#include <pugixml.hpp>

#include "localserver/RawClient.h"
#include "localserver/Stroke.h"
#include "net/records/ResumeGameData.h"

// Rounds by raw requests.
struct ServerPlayTest : testing::Test {
  ServerPlayTest() = default;
  explicit ServerPlayTest(const std::filesystem::path& data) : server(data) {}

  RawReply StartGame(const std::string& holes, const std::string& kind = "Type=1;CourseId=LARK") {
    const RawReply reply =
        client.Game(kGameServer, "GameSetup", "\"Name\":\"" + kind + ";NumOfHoles=" + holes + ";Mode=1;MP=1;Hole=1\"");
    game = AttributeOf(reply, "GameId");
    return reply;
  }

  RawReply Hit(Point from, Point aim, const std::string& club, const std::string& swing, double power,
               const std::string& operation = "HitBallE", bool isMulligan = false) {
    const Stroke stroke{from, aim, club, swing, power, isMulligan, operation == "ShotPreview" ? "Preview" : "Normal"};
    return client.Game(kGameServer, operation, stroke.Parameters(game));
  }

  // Hits the ball from where it lies. `order` says where it ends.
  RawReply HitTo(const std::string& order, bool isMulligan = false) {
    const auto state =
        ParseXml<ResumeGameData>(client.Game(kGameServer, "ResumeGame", "").body, "response").gameState.at(0);
    const Point ball{state.finalPosition->x, state.finalPosition->y, state.finalPosition->z};
    const bool isPutt = state.surfaceId == "Green";
    server.OrderShot(order);
    return Hit(ball, {ball.x, 0, 0}, "JEX_08_01_7I", isPutt ? "Putt" : "Full", 100, "HitBallE", isMulligan);
  }

  std::string Stats() {
    return client.Game(kGameServer, "GetStatsInGame", "\"GameId\":\"" + game + "\",\"UseCoinGameEogFlow\":\"0\"").body;
  }

  LocalServer server;
  RawClient client{server};
  std::string game;
};
