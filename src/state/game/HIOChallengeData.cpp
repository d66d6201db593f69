#include "state/game/HIOChallengeData.h"

void HIOChallengeData::Fields(XmlFields& f) { f.List(nullptr, "e", hioHoles); }

// The server writes these names with either a small or a capital first letter.
template <class T>
static void ReadEither(XmlFields& f, std::string name, T& member) {
  f.Attribute(name.c_str(), member);
  name.front() = char(name.front() - 'a' + 'A');
  f.Attribute(name.c_str(), member);
}
void HIOHole::Fields(XmlFields& f) {
  ReadEither(f, "holeId", holeId);
  ReadEither(f, "teeId", teeId);
  ReadEither(f, "holeNumber", holeNumber);
  ReadEither(f, "odds", odds);
  ReadEither(f, "multiplierInHole", multiplierInHole);
  ReadEither(f, "multiplierOneFoot", multiplierOneFoot);
  ReadEither(f, "multiplierFiveFeet", multiplierFiveFeet);
  ReadEither(f, "isEnabled", isEnabled);
}
