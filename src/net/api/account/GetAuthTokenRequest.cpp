#include "net/api/account/GetAuthTokenRequest.h"

#include "net/transport/WWWWrapper.h"

void GetAuthTokenRequest::ParseSuccessResponse(const WWWWrapper& transfer) {
  // The token goes into a header unchanged, so error pages from a gateway have to be rejected.
  const std::string& text = transfer.Text();
  if (std::ranges::any_of(text, [](unsigned char c) { return c < ' ' || c == '<'; })) return FailToParse();
  token = text;
}
