/*
 * Maps the XML of courses, holes and club assets to their records. A course reads its holes as a
 * nested list, each hole through its own Fields(). Several element names differ from the field
 * names, so renaming a field must leave the quoted name alone.
 */
#include "clubs/ClubCourses.h"

void CCCourse::Fields(XmlFields& f) {
  f.Element("IsVirtual", isVirtual);
  f.Element("Code", code);
  f.Element("Name", name);
  f.Element("CourseType", gameType);
  f.Element("HasFront9", hasFront9);
  f.Element("HasBack9", hasBack9);
  f.List("PinConfigOptions", "PinConfigOption", pinConfigOptions);
}

void VirtualHole::Fields(XmlFields& f) {
  f.Element("CourseCode", courseCode);
  f.Element("CourseName", courseName);
  f.Element("HoleId", holeGuid);
  f.Element("HoleNum", holeNum);
  f.Element("Par", par);
  // Number is the hole's place in the custom course, while HoleNum belongs to the real hole.
  f.Element("Number", virtualHoleNum);
}

void CCVirtualCourse::Fields(XmlFields& f) {
  // This function hides the one of the base, so without this call the code, name and pin options
  // would stay unread.
  CCCourse::Fields(f);
  f.Element("Title", title);
  f.Element("Status", status);
  f.Element("HexColor", hexColor);
  f.Element("Par", par);
  f.List("Holes", "VirtualHole", holes);
}

void RealHole::Fields(XmlFields& f) {
  f.Element("HoleId", holeGuid);
  f.Element("HoleNum", holeNum);
  f.Element("Par", par);
}

void RealCourse::Fields(XmlFields& f) {
  f.Element("Code", courseCode);
  f.Element("Name", courseName);
  f.Element("Id", courseGuid);
  f.Element("HasBack9", hasBack9);
  f.List("Holes", "RealHole", holes);
}

void CCAsset::Fields(XmlFields& f) {
  f.Element("Code", code);
  f.Element("Name", name);
  f.Element("Description", description);
  f.Element("FileLocation", fileLocation);
  f.Element("Type", type);
}
