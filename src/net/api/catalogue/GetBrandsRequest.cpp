#include "net/api/catalogue/GetBrandsRequest.h"

std::string GetBrandsRequest::GetUrlPath() const {
  return category ? UrlPath("/zazuraz/brands/{}", *category) : "/zazuraz/brands";
}
