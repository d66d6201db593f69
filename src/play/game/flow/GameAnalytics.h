/*
 * Declares the analytics reports for a round's end and for a Winner's Circle shot.
 */
#pragma once
#include <string>

struct GameSession;
struct WinnersCircleShotEvent;

namespace GameAnalytics {
void LogGameEnd(const GameSession& game, const std::string& resolution);
void LogWinnersCircleShot(const GameSession& game, const WinnersCircleShotEvent& shot);
}  // namespace GameAnalytics
