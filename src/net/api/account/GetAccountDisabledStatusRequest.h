#pragma once
#include "net/transport/StoreRequest.h"

ENUM(PlayerBanType, PermaBan, Hour24, Hour72, Calendar, RequestedDeletion, DeletionPerfomed)

struct AccountBanStatusResult {
  static constexpr const char* XmlName = "AccountBanStatusResult";

  PlayerBanType status = PlayerBanType::PermaBan;
  void Fields(XmlFields& f);
};

// Why an account is closed.
class GetAccountDisabledStatusRequest final : public StoreRequest<AccountBanStatusResult> {
 public:
  GetAccountDisabledStatusRequest() : StoreRequest("/user/deletion/status", Access::Bearer, Method::Get) {}
};
