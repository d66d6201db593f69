#include "net/api/account/GetAuthTokenRequest.h"

#include "net/transport/WWWWrapper.h"

void GetAuthTokenRequest::ParseSuccessResponse(const WWWWrapper& transfer) { token = transfer.Text(); }
