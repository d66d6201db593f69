/*
 * Requests the courses that a club can use for a tournament of a given game type.
 */
#pragma once
#include "clubs/ClubCourses.h"
#include "net/transport/store/StoreRequest.h"

class FormFields;

class CCGetAvailableCoursesRequest final : public StoreRequest<std::vector<CCCourse>> {
 public:
  /* Real courses are included by default and virtual ones aren't; change these before sending. */
  bool isBracket = false, includeVirtual = false, includeReal = true;

  explicit CCGetAvailableCoursesRequest(GameType gameType)
      : StoreRequest("/tournament/countryclub/courses", Access::Bearer), gameType(gameType) {
    replyName = "ArrayOfCCCourse";
  }

 private:
  void AddFields(FormFields& form) const override;

  const GameType gameType;
};
