/*
 * Keeps the whole reply body, unchanged, as the captcha token.
 */
#include "net/api/account/GetCaptchaTokenRequest.h"

#include "net/transport/WWWWrapper.h"

void GetCaptchaTokenRequest::ParseSuccessResponse(const WWWWrapper& transfer) { token = transfer.Text(); }
