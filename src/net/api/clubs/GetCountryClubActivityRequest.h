/*
 * Fetches a club's news as a list of entries, each with its author, date and the text in several
 * forms.
 */
#pragma once
#include "engine/data/DateTime.h"
#include "net/transport/FormFields.h"
#include "net/transport/store/StoreRequest.h"

// An entry of a club's news.
struct CountryClubActivityData {
  struct Author {
    std::int32_t userId = 0;
    std::string username, displayName;
    void Fields(XmlFields& f);
  };

  std::string id, body, markdownBody, textBody;
  Author author;
  DateTime dateCreated;
  void Fields(XmlFields& f);
};

// Nothing in the game uses it yet.
class GetCountryClubActivityRequest final : public StoreRequest<std::vector<CountryClubActivityData>> {
 public:
  // For club 12 and the default count, the path becomes /countryclub/12/activity?count=50.
  explicit GetCountryClubActivityRequest(std::int32_t csClubId, std::int32_t count = 50)
      : StoreRequest(UrlPath("/countryclub/{}/activity?count={}", csClubId, count), Access::Bearer),
        csClubId(csClubId),
        count(count) {
    // A plain vector has no XML name of its own, so it is given here.
    replyName = "ArrayOfCCActivityMessage";
  }

 private:
  void AddFields(FormFields& form) const override;

  const std::int32_t csClubId, count;
};
