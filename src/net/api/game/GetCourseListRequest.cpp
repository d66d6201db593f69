#include "net/api/game/GetCourseListRequest.h"

void SwingDeviceTourney::Fields(XmlFields& f) {
  f.Attribute("SwingDeviceType", AsNumber{swingDeviceType});
  f.Attribute("SwingDeviceTournamentId", swingDeviceTournamentId);
}

void CourseOption::Fields(XmlFields& f) {
  f.Attribute("Id", id);
  f.Attribute("Name", name);
}

void CourseOfferData::Fields(XmlFields& f) {
  f.Attribute("CourseId", courseId);
  f.Attribute("TournamentId", tournamentId);
  f.Attribute("Status", status);
  f.Attribute("MinAge", minAge);
  f.Attribute("MaxAge", maxAge);
  f.Attribute("GreenFee", greenFee);
  f.Attribute("GreenFeeBlitz", greenFeeBlitz);
  f.Attribute("GreenFee9Holes", greenFee9Holes);
  f.Attribute("GreenFee18Holes", greenFee18Holes);
  f.Attribute("IsVirtualCourse", isVirtualCourse);
  f.List("SwingDeviceTourneys", "e", swingDeviceTourneys);
  f.List("TeeNodes", "tee", teeNodes);
  f.List("Tees", "e", tees);
  f.List("Pins", "e", pins);
}
std::string CourseOfferData::GetTournamentId(SwingDeviceType device) const {
  if (device == SwingDeviceType::None) return tournamentId;
  const auto found = std::ranges::find(swingDeviceTourneys, device, &SwingDeviceTourney::swingDeviceType);
  return found == swingDeviceTourneys.end() ? std::string() : found->swingDeviceTournamentId;
}

void CourseTier::Fields(XmlFields& f) {
  f.Attribute("DisplayName", displayName);
  f.Attribute("TierCode", tierCode);
}

void GetCourseListResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.List("CourseData", "e", courseData);
  f.List("TierData", "e", tierData);
}
