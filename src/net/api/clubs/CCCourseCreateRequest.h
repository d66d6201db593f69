#pragma once
#include "clubs/courses/CountryClubCreateCourseData.h"
#include "net/transport/store/StoreRequest.h"

class FormFields;

// Answers the course as the server keeps it.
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
