/*
 * Closes the club with the given id; the captcha text goes in the form, while the id is part of
 * the path.
 */
#pragma once
#include "net/transport/FormFields.h"
#include "net/transport/store/StoreRequest.h"

class CCCloseClubRequest final : public StoreRequest<> {
 public:
  CCCloseClubRequest(std::int32_t csClubId, std::string captcha)
      : StoreRequest(UrlPath("/countryclub/{}/close", csClubId), Access::Bearer), captcha(std::move(captcha)) {}

 private:
  void AddFields(FormFields& form) const override { form.Add("captcha", captcha); }

  const std::string captcha;
};
