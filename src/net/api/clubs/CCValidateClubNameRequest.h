/*
 * Asks the store server whether a club name is valid and reads the answer as a bool.
 */
#pragma once
#include "net/transport/FormFields.h"
#include "net/transport/store/StoreRequest.h"

class CCValidateClubNameRequest final : public StoreRequest<bool> {
 public:
  explicit CCValidateClubNameRequest(std::string clubName)
      : StoreRequest("/countryclub/validatename", Access::Bearer), clubName(std::move(clubName)) {
    /* A bare bool has no XmlName to name the reply, so it is set here. */
    replyName = "boolean";
  }

 private:
  void AddFields(FormFields& form) const override { form.Add("clubName", clubName); }

  const std::string clubName;
};
