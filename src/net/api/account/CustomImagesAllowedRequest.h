#pragma once
#include "net/transport/store/StoreRequest.h"

// Whether the player may upload pictures of their own.
class CustomImagesAllowedRequest final : public StoreRequest<bool> {
 public:
  CustomImagesAllowedRequest() : StoreRequest("/images/user/areCustomImagesAllowed", Access::Bearer, Method::Get) {
    replyName = "boolean";
  }

 private:
  void OnResponse(const WWWWrapper& transfer) override;  // saves the answer in the player's record
};
