/*
 * Requests the store's bundles in one call without parameters, read as a DesktopBundles.
 */
#pragma once
#include "net/transport/store/StoreRequest.h"
#include "shop/promotions/bundles/DesktopBundles.h"

class GetZazUrazBundlesRequest final : public StoreRequest<DesktopBundles> {
 public:
  GetZazUrazBundlesRequest() : StoreRequest("/zazuraz/bundles", Access::Bearer) {}
};
