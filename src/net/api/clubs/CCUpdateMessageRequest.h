/*
 * Sets a club's message through a store call, with the club id in the path and the text in the
 * form.
 */
#pragma once
#include "net/transport/FormFields.h"
#include "net/transport/store/StoreRequest.h"

class CCUpdateMessageRequest final : public StoreRequest<> {
 public:
  CCUpdateMessageRequest(std::int32_t csClubId, std::string message)
      : StoreRequest(UrlPath("/countryclub/{}/message", csClubId), Access::Bearer), message(std::move(message)) {}

 private:
  /* An empty message goes through Add too, not through AddIfSet. */
  void AddFields(FormFields& form) const override { form.Add("message", message); }

  const std::string message;
};
