/*
 * Calls the join path of one club and learns from the reply whether the player is already in.
 */
#pragma once
#include "net/transport/FormFields.h"
#include "net/transport/store/StoreRequest.h"

// Joins a club, or sends a request to join.
class JoinCountryClubRequest final : public StoreRequest<> {
 public:
  // Has a meaning only after a successful reply; until then it is false.
  bool isAutoJoined = false;

  explicit JoinCountryClubRequest(std::int32_t csClubId)
      : StoreRequest(UrlPath("/countryclub/{}/join", csClubId), Access::Bearer), csClubId(csClubId) {}

 private:
  void AddFields(FormFields& form) const override;
  void ParseSuccessResponse(const WWWWrapper& transfer) override;

  const std::int32_t csClubId;
};
