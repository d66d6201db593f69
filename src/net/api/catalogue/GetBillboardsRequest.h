/*
 * Requests the store's billboards, which arrive as one list together with record and page totals.
 */
#pragma once
#include "net/transport/store/StoreRequest.h"
#include "shop/promotions/Billboard.h"

struct BillboardList {
  static constexpr const char* XmlName = "BillboardList";

  std::int32_t totalRecords = 0, totalPages = 0;
  std::vector<Billboard> billboards;
  void Fields(XmlFields& f);
};

/* The request sends no page or filter of its own. */
class GetBillboardsRequest final : public StoreRequest<BillboardList> {
 public:
  GetBillboardsRequest() : StoreRequest("/zazuraz/billboards", Access::Bearer) {}
};
