#pragma once
#include "net/transport/store/StoreRequest.h"

// The price that the shop pays for a used club, in percent of the new price. Nothing in the game uses it yet.
class GetClubResaleValueRequest final : public StoreRequest<> {
 public:
  std::int32_t percentage = 0;

  GetClubResaleValueRequest() : StoreRequest("/zazuraz/setting/clubresalepercentage", Access::Secure) {}

 private:
  void ParseSuccessResponse(const WWWWrapper& transfer) override;
};
