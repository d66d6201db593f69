/*
 * Blocks or unblocks one player through the store service. The type only selects the URL and isn't
 * kept, while the user id is sent as the same form field in both cases.
 */
#pragma once
#include "net/transport/FormFields.h"
#include "net/transport/store/StoreRequest.h"

class BlockPlayerRequest final : public StoreRequest<> {
 public:
  enum class Type { Block, Unblock };

  BlockPlayerRequest(Type type, std::int32_t csUserId)
      : StoreRequest(type == Type::Block ? "/user/block" : "/user/unblock", Access::Bearer), csUserId(csUserId) {}

 private:
  void AddFields(FormFields& form) const override { form.Add("blockedCsUserId", csUserId); }

  const std::int32_t csUserId;
};
