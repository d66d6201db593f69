#pragma once
#include "net/transport/FormFields.h"
#include "net/transport/store/StoreRequest.h"

class FormFields;

struct GiftCCPassResponse {
  static constexpr const char* XmlName = "MultiUserActionResult";

  std::vector<std::string> failUsers, successUsers;
  void Fields(XmlFields& f);
};

// Gives a club pass to every member of the club.
class GiftCCPassToClub final : public StoreRequest<GiftCCPassResponse> {
 public:
  explicit GiftCCPassToClub(std::string groupKey)
      : StoreRequest("/zazuraz/item/JEX_TICKET_OPTION_SET/gift/countryclub", Access::Bearer),
        groupKey(std::move(groupKey)) {
    isRepeatable = false;
  }

 private:
  void AddFields(FormFields& form) const override { form.Add("groupKey", groupKey); }

  const std::string groupKey;
};
