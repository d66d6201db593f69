#pragma once
#include <string>
#include <vector>

#include "core/terms/GameType.h"

struct PlayerHoleSession;

// The texts on the card of several players, hole by hole. A side is a player or a team.
class GameModeScores {
 public:
  struct Side {
    const std::vector<PlayerHoleSession>* holes = nullptr;
    int totalSkinsWon = 0;  // includes skins won by being the last player in the game
    bool isOut = false;     // out of the game: every score is a dash
  };
  using Texts = std::vector<std::string>;  // one for each side

  GameModeScores(GameType type, std::vector<Side> sides);
  Texts TakeHole(std::size_t index);  // call for each completed hole in order; returns the texts of its boxes
  Texts Results() const;
  const Texts& Out() const { return out; }  // after the front nine
  const Texts& In() const { return in; }    // after the last hole taken

  static constexpr const char* nobodyWonSkin = "-1";

 private:
  bool IsMatch() const { return type == GameType::MatchPlay || type == GameType::AlternateShot; }
  Texts TakeStrokes(std::size_t index);
  Texts Standing() const;

  GameType type;
  std::vector<Side> sides;
  std::vector<int> sums;
  int lead = 0;  // in holes, of the first side of a match
  Texts out, in;
};
