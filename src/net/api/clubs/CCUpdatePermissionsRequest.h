/*
 * Carries the title lists of one club's permissions to the store server, with the club id in the
 * path.
 */
#pragma once
#include "clubs/ClubEnums.h"
#include "net/transport/FormFields.h"
#include "net/transport/store/StoreRequest.h"

// Sets which member titles have which permissions.
class CCUpdatePermissionsRequest final : public StoreRequest<> {
 public:
  // Fill these before sending. A list left empty is still handed to the form, as empty text.
  std::vector<CountryClubTitle> approve, createTourney, email, invite, superPass, message, manageCourses;
  std::vector<CountryClubTitle> publishCourses;

  explicit CCUpdatePermissionsRequest(std::int32_t csClubId)
      : StoreRequest(UrlPath("/countryclub/{}/settings/permissions", csClubId), Access::Bearer) {}

 private:
  void AddFields(FormFields& form) const override;
};
