/*
 * Changes a member's title through a store call: the path names the user and the form carries the
 * new title.
 */
#pragma once
#include "clubs/ClubEnums.h"
#include "net/transport/FormFields.h"
#include "net/transport/store/StoreRequest.h"

class CCUpdatePlayerRequest final : public StoreRequest<> {
 public:
  CCUpdatePlayerRequest(std::int32_t csUserId, CountryClubTitle title)
      : StoreRequest(UrlPath("/countryclub/member/{}/update", csUserId), Access::Bearer), title(title) {}

 private:
  void AddFields(FormFields& form) const override { form.Add("title", title); }

  /* Const, so another title takes a new request. */
  const CountryClubTitle title;
};
