/*
 * Maps a player's shootout state and results to XML, and derives values from them: the best
 * attempt at a round, the compact code of the available holes, and the id of a hole. The derived
 * values are computed on each call and not stored.
 */
#include "net/records/ShootoutPlayerResults.h"

#include "engine/data/Text.h"
#include "net/records/WireForms.h"

void ShootoutPlayerResults::Fields(XmlFields& f) {
  f.Element("PlayerState", playerState);
  f.List("Results", "e", results);
}

void ShootoutPlayerResults::PlayerState::Fields(XmlFields& f) {
  f.Attribute("Status", NameOrNumber{status});
  f.Attribute("CourseSearch", courseSearch);
  f.Attribute("CourseName", courseName);
  f.Attribute("SectionId", sectionId);
  f.Attribute("HolesToPlayCount", holesToPlayCount);
  f.Attribute("HolesPlayedCount", holesPlayedCount);
  f.Attribute("RoundNumber", roundNumber);
  f.Attribute("RoundCycle", roundCycle);
  f.Attribute("BlocksAvailable", blocksAvailable);
}

void ShootoutPlayerResults::Score::Fields(XmlFields& f) {
  f.Attribute("CourseCode", courseCode);
  f.Attribute("HoleNumber", holeNumber);
  f.Attribute("CourseHoleNumber", courseHoleNumber);
  f.Attribute("Par", par);
  f.Attribute("ParScore", parScore);
  f.Attribute("Score", score);
}

void ShootoutPlayerResults::Result::Fields(XmlFields& f) {
  f.Attribute("RoundNumber", roundNumber);
  f.Attribute("RoundCycle", roundCycle);
  f.Attribute("Rank", rank);
  f.Attribute("HolesPlayed", holesPlayed);
  f.Attribute("TotalScore", totalScore);
  f.Attribute("TotalParScore", totalParScore);
  // Qualified is read by hand to tolerate odd input. The first value_or covers text that cannot be
  // parsed, the second a parsed but absent value, and both end as false.
  f.Attribute("Qualified", [this](const std::string& word) {
    qualified = FromText<std::optional<bool>>(word).value_or(std::nullopt).value_or(false);
  });
  f.List("Scores", "e", scores);
}

const ShootoutPlayerResults::Result* ShootoutPlayerResults::FindResult(std::int32_t roundNumber,
                                                                       std::int32_t roundCycle) const {
  const Result* found = nullptr;
  for (const Result& result : results) {
    const bool isRound = result.roundNumber == roundNumber && result.roundCycle == roundCycle;
    // The comparison is strict, so of equal attempts the earlier one stays: with 3, 9 and 9 holes
    // played, the second entry is returned. Null if no entry has this round and cycle.
    if (isRound && (!found || result.holesPlayed > found->holesPlayed)) found = &result;
  }
  return found;
}

std::string ShootoutPlayerResults::PlayerState::ShootoutBlock() const {
  std::string block;
  for (const std::string& piece : Split(blocksAvailable, ",")) {
    // Text that is not a number becomes 0, which the range check below then drops without an
    // error.
    const int hole = FromText<std::int32_t>(piece).value_or(0);
    // Holes 1 to 9 keep their digit and 10 to 18 become 'A' to 'I', so "1,9,10,18" gives "19AI".
    // Input order and duplicates are kept.
    if (hole >= 1 && hole <= 18) block += char(hole < 10 ? '0' + hole : 'A' + hole - 10);
  }
  return block;
}

// "D2" pads to two digits, so course "LARK" and hole 7 give "LARK_H07". The number used is the
// hole's place on the course, courseHoleNumber, not holeNumber.
std::string ShootoutPlayerResults::Score::HoleId() const { return courseCode + "_H" + ToText(courseHoleNumber, "D2"); }
