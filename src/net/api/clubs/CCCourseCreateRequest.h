#pragma once
#include "clubs/courses/CountryClubCreateCourseData.h"
#include "net/transport/store/StoreRequest.h"

class FormFields;

// Creates a club course, and returns it as saved by the server.
class CCCourseCreateRequest final : public StoreRequest<CCVirtualCourse> {
 public:
  explicit CCCourseCreateRequest(const CountryClubCreateCourseData& data)
      : StoreRequest("/countryclub/courses/virtual/create", Access::Bearer),
        name(data.course.name),
        holes(data.HoleIds()) {
    isRepeatable = false;
  }

 private:
  void AddFields(FormFields& form) const override;

  const std::string name, holes;
};
