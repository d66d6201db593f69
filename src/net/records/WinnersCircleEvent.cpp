#include "net/records/WinnersCircleEvent.h"

#include "net/records/WireForms.h"

void WinnersCircleEventTarget::Fields(XmlFields& f) {
  f.Attribute("Radius", radius);
  f.List("Prizes", "e", prizes);
}

void WinnersCircleEvent::Fields(XmlFields& f) {
  f.Attribute("Id", id);
  f.Attribute("Name", name);
  f.Attribute("Title", title);
  f.Attribute("Text", text);
  f.Attribute("CourseCode", courseId);
  f.Attribute("HoleXmlPath", holeXmlPath);
  f.Attribute("HoleNumber", holeNumber);
  f.Attribute("OriginalHoleNumber", mappedHoleNumber);
  f.Attribute("WindSpeed", windSpeed);
  f.Attribute("GreenSpeed", greenSpeed);
  f.Attribute("StartDate", UnixMilliseconds{startDate});
  f.Attribute("EndDate", UnixMilliseconds{endDate});
  f.Attribute("PreviewHours", previewHours);
  f.Attribute("HasFreeShot", TrueFor(hasFreeShot, {"True", "true"}));
  f.Attribute("Progress", progress);
  f.Attribute("TotalRewards", totalRewards);
  f.List("Targets", "e", targets);
}
