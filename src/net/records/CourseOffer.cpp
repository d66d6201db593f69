/*
 * Maps a course's XML elements to CourseOffer, from its names and fees to the pin choices nested
 * inside it.
 */
#include "net/records/CourseOffer.h"

void CourseOffer::Fields(XmlFields& f) {
  f.Element("ID", id);
  f.Element("Code", code);
  f.Element("Name", name);
  f.Element("UserFriendlyName", userFriendlyName);
  f.Element("CourseType", courseType);
  f.Element("HasFront9", hasFront9);
  f.Element("HasBack9", hasBack9);
  f.Element("GreenFee9Holes", greenFee9Holes);
  f.Element("GreenFeee18Holes", greenFee18Holes);
  f.Element("GreenFeeCtth", greenFeeCtth);
  f.Element("ExcludeFromStrokePlay", excludeFromStrokePlay);
  f.Element("IsUserCreatedTournamentAllowed", isUserCreatedTournamentAllowed);
  // Two levels of XML: PinConfigOptions holds the list, and each PinConfigOption inside it becomes
  // one entry, filled by PinConfigOption::Fields.
  f.List("PinConfigOptions", "PinConfigOption", pinConfigOptions);
}

void CourseOffer::PinConfigOption::Fields(XmlFields& f) {
  f.Element("Code", code);
  f.Element("Label", label);
}
