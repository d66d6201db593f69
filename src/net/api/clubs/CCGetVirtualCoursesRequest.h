/*
 * Fetches the club's virtual courses as a list, with a form field that asks for an uncached
 * answer.
 */
#pragma once
#include "clubs/ClubCourses.h"
#include "net/transport/FormFields.h"
#include "net/transport/store/StoreRequest.h"

// The courses that the club put together.
class CCGetVirtualCoursesRequest final : public StoreRequest<std::vector<CCVirtualCourse>> {
 public:
  CCGetVirtualCoursesRequest() : StoreRequest("/countryclub/courses/virtual", Access::Bearer) {
    // The reply is a plain vector, which has no XmlName member to supply this name.
    replyName = "ArrayOfVirtualCourse";
  }

 private:
  void AddFields(FormFields& form) const override { form.Add("noCache", true); }
};
