/*
 * Binds the course of a game, its tees and the players' starting tees to XML attributes. XML names
 * are case-sensitive, so the mix of forms such as "CourseId" and "courseLogo" has to stay as the
 * data has it.
 */
#include "play/world/CourseData.h"

#include "net/records/WireForms.h"

void TeeNode::Fields(XmlFields& f) {
  f.Attribute("id", id);
  f.Attribute("legacyID", legacyId);
  f.Attribute("name", name);
  f.Attribute("tierId", tierId);
  f.Attribute("color", color);
  f.Attribute("difficulty", difficulty);
  f.Attribute("order", order);
  f.Attribute("practice", ServerFlag{practice});
}

void CourseData::Fields(XmlFields& f) {
  f.Attribute("CourseId", courseId);
  f.Attribute("CourseDefUrl", courseDefUrl);
  f.Attribute("courseLogo", courseLogo);
  f.Attribute("HasFront9", hasFront9);
  f.Attribute("HasBack9", hasBack9);
  f.List("TeeCodes", "e", teeCodes);
}

void TeeCode::Fields(XmlFields& f) {
  f.Attribute("UserId", userId);
  f.Attribute("TeeCode", code);
  f.Attribute("HoleNumber", holeNumber);
}
