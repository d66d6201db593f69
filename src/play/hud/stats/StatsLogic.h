#pragma once
#include <string>
#include <string_view>

#include "engine/draw/Color.h"

class TextureWidget;
class Object;
struct Player;
struct PlayerGameSession;
struct SwingMeterStats;

// Gives scorecards the statistics of the right player, and the colours and labels of lies.
namespace StatsLogic {
int TotalScore();  // of the player whose turn it is
const PlayerGameSession& LocalPlayerStats();
const PlayerGameSession& RemotePlayerStats();  // throws in a game without an opponent
const SwingMeterStats& GetSwingMeterStats();   // of the signed-in player, in this kind of game
bool HasAnyPlayerForfeitted();                 // in the last game of two

Color LieColor(std::string_view surfaceClass);
std::string LieLabel(std::string_view surfaceClass);

void LoadFlag(Object* owner, const Player& player, TextureWidget* flag);  // of the player's country
}  // namespace StatsLogic
