#pragma once
#include "engine/data/Guid.h"
#include "net/api/inventory/SpendingRequest.h"
#include "net/transport/FormFields.h"

class GiftItemRequest final : public SpendingRequest {
 public:
  const std::string recipient;
  std::int32_t quantity = 1;
  std::optional<std::string> groupKey, message;

  GiftItemRequest(Guid itemId, std::string recipient)
      : SpendingRequest(UrlPath("/zazuraz/item/{}/gift", itemId)), recipient(std::move(recipient)) {}

 private:
  void AddFields(FormFields& form) const override;
};
