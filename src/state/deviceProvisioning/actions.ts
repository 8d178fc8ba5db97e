export const PUT_STEP = 'deviceProvisioning/PUT_STEP'
export const GET_HELP = 'deviceProvisioning/GET_HELP'
export const SET_STEP = 'deviceProvisioning/SET_STEP'
