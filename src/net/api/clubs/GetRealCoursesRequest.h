#pragma once
#include "clubs/ClubCourses.h"
#include "net/transport/FormFields.h"
#include "net/transport/store/StoreRequest.h"

// The courses whose holes a club can use for its own courses.
class GetRealCoursesRequest final : public StoreRequest<std::vector<RealCourse>> {
 public:
  GetRealCoursesRequest() : StoreRequest("/countryclub/courses/real", Access::Bearer) {
    replyName = "ArrayOfRealCourse";
  }

 private:
  void AddFields(FormFields& form) const override { form.Add("excludeHoles", false); }
};
