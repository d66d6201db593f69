/*
 * Builds the brand path, with or without a category segment.
 */
#include "net/api/catalogue/GetBrandsRequest.h"

#include "net/transport/FormFields.h"

std::string GetBrandsRequest::GetUrlPath() const {
  return category ? UrlPath("/zazuraz/brands/{}", *category) : "/zazuraz/brands";
}
