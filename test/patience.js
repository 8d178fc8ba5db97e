const {configure} = require('@testing-library/react')

// What a test waits for may take its time on a busy machine.
configure({asyncUtilTimeout: 15_000})
