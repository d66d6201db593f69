#include "net/transport/FailedWith.h"

#include "net/transport/game/RavorerRequest.h"
#include "net/transport/store/ZazUrazRequest.h"

bool FailedWith(const Request& request, std::int32_t serverError) {
  const auto* call = dynamic_cast<const RavorerRequest*>(&request);
  return call && call->errorCode == serverError;
}
bool FailedWith(const Request& request, ApiError error) {
  const auto* call = dynamic_cast<const ZazUrazRequest*>(&request);
  return call && call->apiErrorCode == error;
}
