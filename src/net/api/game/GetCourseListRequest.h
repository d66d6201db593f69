#pragma once
#include "core/terms/SwingDeviceType.h"
#include "net/transport/game/GameServerRequest.h"
#include "play/world/CourseData.h"

struct SwingDeviceTourney {
  SwingDeviceType swingDeviceType = SwingDeviceType::None;
  std::string swingDeviceTournamentId;
  void Fields(XmlFields& f);
};

// A tee or a pin position.
struct CourseOption {
  std::string id, name;
  void Fields(XmlFields& f);
};

// A course available to the player, with its fees, tees and pins.
struct CourseOfferData {
  std::string courseId, tournamentId, status, minAge, maxAge, greenFee, greenFeeBlitz, greenFee9Holes;
  std::string greenFee18Holes, isVirtualCourse;
  std::vector<SwingDeviceTourney> swingDeviceTourneys;
  std::vector<TeeNode> teeNodes;
  std::vector<CourseOption> tees, pins;

  std::int32_t courseUnlockLevel = 0;  // set by the client
  std::string GetTournamentId(SwingDeviceType device) const;
  void Fields(XmlFields& f);
};

struct CourseTier {
  std::string displayName, tierCode;
  void Fields(XmlFields& f);
};

struct GetCourseListResponse : BaseResponse {
  std::vector<CourseOfferData> courseData;
  std::vector<CourseTier> tierData;
  void Fields(XmlFields& f);
};

class GetCourseListRequest final : public GameServerRequest<GetCourseListResponse> {
 public:
  GetCourseListRequest() : GameServerRequest("GetCourseList") {}
};
