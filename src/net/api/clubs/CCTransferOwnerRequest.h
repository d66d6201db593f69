/*
 * Holds the inputs of the transfer call: captcha and receiver are fixed at construction,
 * autoAccept may be set afterwards.
 */
#pragma once
#include "net/transport/store/StoreRequest.h"

class FormFields;

// Offers the club to another member.
class CCTransferOwnerRequest final : public StoreRequest<> {
 public:
  // The optional keeps "not chosen" apart from a chosen 0.
  std::optional<std::int32_t> autoAccept;

  CCTransferOwnerRequest(std::string captcha, std::int32_t receiver)
      : StoreRequest("/countryclub/transfer", Access::Bearer), captcha(std::move(captcha)), receiver(receiver) {
    // A transfer offer is an action, not a lookup, so it is marked as not repeatable.
    isRepeatable = false;
  }

 private:
  void AddFields(FormFields& form) const override;

  const std::string captcha;
  const std::int32_t receiver;
};
