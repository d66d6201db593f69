/*
 * Saves changes to an existing club course and reads a course from the reply.
 */
#pragma once
#include "clubs/courses/CountryClubCreateCourseData.h"
#include "net/transport/FormFields.h"
#include "net/transport/store/StoreRequest.h"

class CCCourseUpdateRequest final : public StoreRequest<CCVirtualCourse> {
 public:
  /* The code picks the course to change, so data must already hold it; name and holes are copied
     from data here. */
  explicit CCCourseUpdateRequest(const CountryClubCreateCourseData& data)
      : StoreRequest(UrlPath("/countryclub/courses/virtual/{}/update", data.course.code), Access::Bearer),
        name(data.course.name),
        holes(data.HoleIds()) {}

 private:
  void AddFields(FormFields& form) const override;

  const std::string name, holes;
};
