/*
 * Binds the paging totals and the billboard entries to XML names.
 */
#include "net/api/catalogue/GetBillboardsRequest.h"

void BillboardList::Fields(XmlFields& f) {
  f.Element("TotalRecords", totalRecords);
  f.Element("TotalPages", totalPages);
  f.List("Billboards", "Billboard", billboards);
}
