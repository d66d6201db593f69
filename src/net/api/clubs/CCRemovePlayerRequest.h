/*
 * Removes a member through a store call whose path carries the user id.
 */
#pragma once
#include "net/transport/FormFields.h"
#include "net/transport/store/StoreRequest.h"

class CCRemovePlayerRequest final : public StoreRequest<> {
 public:
  /* Optional. Set it before sending, since AddFields reads it for the form. */
  std::string message;

  CCRemovePlayerRequest(std::int32_t csUserId, std::string captcha)
      : StoreRequest(UrlPath("/countryclub/member/{}/remove", csUserId), Access::Bearer), captcha(std::move(captcha)) {}

 private:
  void AddFields(FormFields& form) const override;

  const std::string captcha;
};
