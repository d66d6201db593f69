/*
 * Turns the chosen holes into one text of ids.
 */
#include "clubs/CountryClubCreateCourseData.h"

std::string CountryClubCreateCourseData::HoleIds() const {
  std::string ids;
  for (std::size_t i = 0; i < (hasBack9 ? 18 : 9); ++i) {
    if (i) ids += ',';
    // An empty slot keeps its comma, so later holes hold their positions: "A,,C".
    if (holes[i]) ids += holes[i]->hole.holeGuid;
  }
  return ids;
}
