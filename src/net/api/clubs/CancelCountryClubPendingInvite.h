#pragma once
#include "net/transport/FormFields.h"
#include "net/transport/store/StoreRequest.h"

// Takes an invitation back. Nothing in the game uses it yet.
class CancelCountryClubPendingInvite final : public StoreRequest<> {
 public:
  explicit CancelCountryClubPendingInvite(std::string invitationId)
      : StoreRequest("/countryclub/invitation/cancel", Access::Bearer), invitationId(std::move(invitationId)) {}

 private:
  void AddFields(FormFields& form) const override { form.Add("invitationid", invitationId); }

  const std::string invitationId;
};
