/*
 * Declares the request for the player's accounts at external platforms, and the type of one entry
 * in the reply.
 */
#pragma once
#include "net/transport/store/StoreRequest.h"

ENUM(AppPlatform, None, Facebook, Apple, Google, Amazon, Microsoft, UDP, Samsung)
ENUM(AppPlatformType, None, Login, Device)

// An account of the player at an external platform.
struct UserAppBase {
  AppPlatform platform = AppPlatform::None;
  AppPlatformType platformType = AppPlatformType::None;
  void Fields(XmlFields& f);
};

// The reply is a vector, which has no XmlName of its own, so the constructor supplies the name.
class GetProviderRequest final : public StoreRequest<std::vector<UserAppBase>> {
 public:
  GetProviderRequest() : StoreRequest("/user/providers", Access::Bearer) { replyName = "ArrayOfUserAppBase"; }
};
