/*
 * Fills the row with the hole's figures if its configured type is the current one, and hides it
 * otherwise.
 */
#include "play/game/holeinfo/HoleInfoEntry.h"

bool HoleInfoEntry::Init(Type current, int holeNumber, int holePar, int holeHandicap, const GameSession& /*game*/) {
  const bool isWanted = *type == NameOf(current);
  gameObject->SetActive(isWanted);
  if (!isWanted) return false;
  holeNumberLabel->SetText(ToText(holeNumber));
  // A template may leave out the par and handicap labels.
  if (holeParLabel) holeParLabel->SetText(ToText(holePar));
  if (holeHandicapLabel) holeHandicapLabel->SetText(ToText(holeHandicap));
  return true;
}
