/*
 * Requests the clubs assigned to one tournament, as descriptive text and playing values.
 */
#pragma once
#include "net/transport/FormFields.h"
#include "net/transport/store/StoreRequest.h"

struct CustomClub {
  std::string id, gameObjectId, name, logo, image, clubType, distance, trajectory;
  float precision = 0, forgiveness = 0, meterSpeed = 0;
  // Optional, so an absent value can be told from a real 0, which the three floats above can't do.
  std::optional<float> shotShaping, spin, balance;
  void Fields(XmlFields& f);
};

// The clubs that everybody plays a tournament with.
class GetSetOfTheWeekRequest final : public StoreRequest<std::vector<CustomClub>> {
 public:
  explicit GetSetOfTheWeekRequest(const std::string& tournamentId)
      : StoreRequest(UrlPath("/zazuraz/items/customclubs/{}", tournamentId), Access::Bearer) {
    replyName = "ArrayOfCustomClub";
  }
};
