#include "state/game/HIOChallengeData.h"

void HIOChallengeData::Fields(XmlFields& f) { f.List(nullptr, "e", hioHoles); }

void HIOChallengeData::HIOHole::Fields(XmlFields& f) {
  f.Attribute("holeId", holeId);
  f.Attribute("teeId", teeId);
  f.Attribute("holeNumber", holeNumber);
  f.Attribute("odds", odds);
  f.Attribute("multiplierInHole", multiplierInHole);
  f.Attribute("multiplierOneFoot", multiplierOneFoot);
  f.Attribute("multiplierFiveFeet", multiplierFiveFeet);
  f.Attribute("isEnabled", isEnabled);
}
