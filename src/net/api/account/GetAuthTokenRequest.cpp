#include "net/api/account/GetAuthTokenRequest.h"

#include "net/transport/FormFields.h"
#include "net/transport/WWWWrapper.h"

void GetAuthTokenRequest::ParseSuccessResponse(const WWWWrapper& transfer) {
  // It goes into a header as it is. A page that some gateway answers with is no token.
  const std::string& text = transfer.Text();
  if (std::ranges::any_of(text, [](unsigned char c) { return c < ' ' || c == '<'; })) return FailToParse();
  token = text;
}
