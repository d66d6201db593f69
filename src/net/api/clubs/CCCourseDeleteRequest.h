/*
 * Deletes one club course, given its id and a captcha text.
 */
#pragma once
#include "net/transport/FormFields.h"
#include "net/transport/store/StoreRequest.h"

class CCCourseDeleteRequest final : public StoreRequest<> {
 public:
  CCCourseDeleteRequest(const std::string& courseGuid, std::string captcha)
      : StoreRequest(UrlPath("/countryclub/courses/virtual/{}/delete", courseGuid), Access::Bearer),
        captcha(std::move(captcha)) {}

 private:
  /* Just the captcha goes in the form, since the path already names the course. */
  void AddFields(FormFields& form) const override { form.Add("captcha", captcha); }

  const std::string captcha;
};
