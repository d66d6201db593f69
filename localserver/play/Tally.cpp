#include "play/Tally.h"

#include <algorithm>

void Average::Add(double value) {
  sum += value;
  most = std::max(most, value);
  ++count;
}

void Tally::Add(const Round& round) {
  for (const HoleCard& card : round.cards) {
    if (card.isComplete) Add(card);
  }
}

void Tally::Add(const HoleCard& card) {
  const auto place = [](int value, int most) { return static_cast<std::size_t>(std::clamp(value, 0, most)); };
  const bool isSaved = card.strokes <= card.par;
  strokes.Add(card.strokes);
  strokesByPar[place(card.par - 3, 2)].Add(card.strokes);
  ++holesByScore[place(card.strokes - card.par + 2, 4)];
  putts.Add(card.Putts());
  ++holesByPutts[place(card.Putts(), 3)];
  greens.Add(card.HitGreenInTime());
  if (!card.HitGreenInTime()) scrambles.Add(isSaved);
  if (std::ranges::count(card.shots, Surface::Sand, &Shot::from)) sandSaves.Add(isSaved);
  if (const Shot* approach = card.FindShotOntoGreen()) approaches.Add(approach->toPin);
  if (card.shots.empty()) return;
  if (card.shots.back().IsPutt() && card.shots.back().isHoled) madePutts.Add(card.shots.back().length);
  if (card.par == 3) return;
  fairways.Add(card.HitFairway());
  if (!card.shots[0].penalty) drives.Add(card.shots[0].length);
}
