/*
 * Redeems a promo code by placing it in the URL path; the reply is parsed into a status and the
 * attachments gained.
 */
#pragma once
#include "net/transport/FormFields.h"
#include "net/transport/store/StoreRequest.h"
#include "social/inbox/ItemInboxRecords.h"

struct RedeemCodeResponse {
  static constexpr const char* XmlName = "PromoCampaignResult";

  std::string status;
  std::vector<ItemInboxMessageAttachment> attachments;
  void Fields(XmlFields& f);
};

class RedeemCodeRequest final : public StoreRequest<RedeemCodeResponse> {
 public:
  explicit RedeemCodeRequest(const std::string& code)
      : StoreRequest(UrlPath("/campaign/{}/redeem", code), Access::Bearer) {
    /* Inherited member, so it is set in the body, not the initializer list. */
    isRepeatable = false;
  }
};
