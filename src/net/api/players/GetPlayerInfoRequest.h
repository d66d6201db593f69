/*
 * Looks up one player's information through the call router. The numeric user id is the only form
 * field added here, and it is fixed at construction.
 */
#pragma once
#include "net/records/PlayerInfoData.h"
#include "net/transport/FormFields.h"
#include "net/transport/router/CallRouterRequest.h"

class GetPlayerInfoRequest final : public RouterRequest<PlayerInfoResult> {
 public:
  explicit GetPlayerInfoRequest(std::int32_t csUserId) : RouterRequest("GetPlayerInfo"), csUserId(csUserId) {}

 private:
  void AddFields(FormFields& form) const override { form.Add("csUserId", csUserId); }

  const std::int32_t csUserId;
};
