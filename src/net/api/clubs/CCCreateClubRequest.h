/*
 * Creates a club from a name and a captcha text, and reads a bare number as the reply.
 */
#pragma once
#include "net/transport/store/StoreRequest.h"

class FormFields;

// Creates a club, which costs credits, and returns its id.
class CCCreateClubRequest final : public StoreRequest<std::int32_t> {
 public:
  CCCreateClubRequest(std::string captcha, std::string clubName)
      : StoreRequest("/countryclub/create", Access::Bearer),
        captcha(std::move(captcha)),
        clubName(std::move(clubName)) {
    // A repeat could create, and charge for, a second club.
    isRepeatable = false;
    replyName = "int";
  }

 private:
  void AddFields(FormFields& form) const override;

  const std::string captcha, clubName;
};
