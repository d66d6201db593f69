/*
 * Declares a GET request for the account's ban status, and the record that holds the answer.
 */
#pragma once
#include "net/records/PlayerBanType.h"
#include "net/transport/store/StoreRequest.h"

struct AccountBanStatusResult {
  static constexpr const char* XmlName = "AccountBanStatusResult";

  // Empty until a status is read, which keeps "no answer" apart from every ban type.
  std::optional<PlayerBanType> status;
  void Fields(XmlFields& f) { f.Element("Status", status); }
};

// Why the account of the store's player is disabled.
class GetAccountDisabledStatusRequest final : public StoreRequest<AccountBanStatusResult> {
 public:
  GetAccountDisabledStatusRequest() : StoreRequest("/user/deletion/status", Access::Bearer, Method::Get) {}
};
