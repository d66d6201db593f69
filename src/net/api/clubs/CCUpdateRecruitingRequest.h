/*
 * Updates a club's recruiting settings through a store call, with the club id in the path and the
 * rest in the form.
 */
#pragma once
#include "clubs/ClubEnums.h"
#include "net/transport/FormFields.h"
#include "net/transport/store/StoreRequest.h"

class CCUpdateRecruitingRequest final : public StoreRequest<> {
 public:
  CCUpdateRecruitingRequest(std::int32_t csClubId, CountryClubLookingForMembers looking, std::string message)
      : StoreRequest(UrlPath("/countryclub/{}/settings/recruiting", csClubId), Access::Bearer),
        looking(looking),
        message(std::move(message)) {}

 private:
  void AddFields(FormFields& form) const override;

  const CountryClubLookingForMembers looking;
  /* Goes through AddIfSet, unlike looking, which is a required choice. */
  const std::string message;
};
